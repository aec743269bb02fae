// Plays clips on its node. Only the run started last reports its end; a stopped one never does.
import { callByText } from '../callByText';
import type { Clip, ClipTrack } from '../clip';
import { Component } from '../component';
import { log } from '../log';
import type { Node, Point } from '../node';
import { run } from '../run';
import { Signals } from '../signals';
import { type Plan, planOf, stepAt, valueAt } from './clipPlan';

interface ClipEvents {
  /** The clip has come to its natural end. */
  END: [name: string];
}

export interface ClipOptions {
  speed?: number;
  /** Second at which it begins. */
  from?: number;
  times?: number;
}

interface Target {
  node: Node;
  plan: Plan;
  /** How far the clip has moved the node from its place. */
  movedX: number;
  movedY: number;
  /** Where the node stood when the clip ended. */
  left: Point | undefined;
}

const STATES = ['scaleX', 'scaleY', 'angle', 'opacity', 'width', 'height', 'color', 'active'] as const;
type State = Partial<Pick<Node, (typeof STATES)[number]>>;

export class ClipPlayer extends Component {
  clips: Readonly<Record<string, Clip>> = {};
  /** Played when no name is given; the first clip unless it is set. */
  first = '';
  playOnLoad = false;
  /** Hears the clips' events after the node's own components. */
  receiver: object | undefined;
  timeScale = 1;
  paused = false;
  readonly events = new Signals<ClipEvents>();

  /** Name of the clip last started. */
  current = '';
  private clip: Clip | undefined;
  private time = 0;
  private speed = 1;
  private timesLeft = 0;
  private nextEvent = 0;
  private turn = 0;
  /** The frame in which it was started. */
  private since = -1;
  private targets: readonly Target[] = [];
  /** Of each clip that it has played: most play again and again. */
  private readonly known = new Map<Clip, readonly Target[]>();
  /** How nodes were before a clip first changed them. */
  private readonly origins = new Map<Node, State>();
  /** The last life of its node in which it has come into the scene. */
  private lifeSeen = -1;

  // Not in `onLoad`, which runs only once for a node that a pool gives out again.
  override onEnable(): void {
    if (this.playOnLoad && this.lifeSeen !== this.node.life) this.play();
    this.lifeSeen = this.node.life;
  }

  get playing(): boolean {
    return this.clip !== undefined;
  }

  /** Second of the clip that is shown. */
  get playedTime(): number {
    return this.time;
  }

  lengthOf(name: string): number {
    return this.clips[name]?.length ?? 0;
  }

  /** From the beginning, also while it plays. False for an unknown name: nothing changes then. */
  play(
    name = this.first || Object.keys(this.clips)[0] || '',
    { speed = 1, from = 0, times }: ClipOptions = {},
  ): boolean {
    const clip = this.clips[name];
    if (!clip) {
      log.warn(`No clip ${name} on ${this.node.path}`);
      return false;
    }
    this.release();
    this.turn++;
    this.since = run.frame;
    this.current = name;
    this.clip = clip;
    this.speed = speed;
    this.time = from;
    this.timesLeft = times ?? clip.plays ?? 1;
    this.nextEvent = clip.events?.findIndex(([at]) => at >= from) ?? -1;
    if (this.nextEvent < 0) this.nextEvent = clip.events?.length ?? 0;
    this.targets = this.findTargets(clip);
    this.show();
    return true;
  }

  /** Leaves everything as it looks now; the next clip still counts from the nodes' own places. */
  stop(): void {
    this.clip = undefined;
    for (const target of this.targets) target.left ??= { x: target.node.x, y: target.node.y };
  }

  override animate(dt: number): void {
    if (!this.clip || this.paused || this.since === run.frame) return;
    this.time += dt * this.speed * this.timeScale;
    const { turn, clip } = this;
    while (turn === this.turn && this.clip === clip) {
      const event = clip.events?.[this.nextEvent];
      if (event && event[0] <= this.time) {
        this.nextEvent++;
        callByText(event[1], ...this.node.components, this.receiver);
      } else if (this.time >= clip.length) {
        if (this.timesLeft === 1) {
          this.time = clip.length;
          this.show();
          this.stop();
          this.events.emit('END', this.current);
          return;
        }
        if (this.timesLeft > 0) this.timesLeft--;
        this.time = clip.length > 0 ? this.time - clip.length : 0;
        this.nextEvent = 0;
        if (clip.length === 0) break;
      } else break;
    }
    if (turn === this.turn) this.show(false);
  }

  override onPooled(): void {
    this.release();
    this.stop();
    // Its next clip may not touch what the last one has faded out.
    for (const [node, state] of this.origins) if (node.valid) Object.assign(node, state);
    this.paused = false;
    this.timeScale = 1;
  }

  override onDestroy(): void {
    this.events.clear();
  }

  private findTargets(clip: Clip): readonly Target[] {
    const known = this.known.get(clip);
    if (!known?.every(({ node }) => node.valid)) return this.searchTargets(clip);
    for (const target of known) {
      target.movedX = 0;
      target.movedY = 0;
      target.left = undefined;
    }
    return known;
  }

  private searchTargets(clip: Clip): readonly Target[] {
    const paths = Object.entries(clip.tracks ?? {});
    const found: Target[] = [];
    for (const [path, track] of paths) {
      const node = path === '' ? this.node : this.node.find(path);
      if (node) {
        found.push({ node, plan: planOf(track), movedX: 0, movedY: 0, left: undefined });
        this.remember(node, track);
      } else log.warn(`Clip ${this.current} finds no node ${path} below ${this.node.path}`);
    }
    if (found.length === paths.length) this.known.set(clip, found);
    return found;
  }

  private remember(node: Node, track: ClipTrack): void {
    const state: State = this.origins.get(node) ?? {};
    for (const key of STATES) {
      const changes = track[key] ?? (key.startsWith('scale') && track.scale);
      if (changes && !(key in state)) Object.assign(state, { [key]: node[key] });
    }
    this.origins.set(node, state);
  }

  /** What cannot be seen is left out, except when the clip begins and ends: it may be shown afterwards. */
  private show(whole = true): void {
    const { time } = this;
    for (const target of this.targets) {
      const { node, plan } = target;
      if (!node.valid || !(whole || node.parent?.running)) continue;
      const { x, y, changes, active } = plan;
      if (x) {
        const moved = valueAt(x, time);
        node.x += moved - target.movedX;
        target.movedX = moved;
      }
      if (y) {
        const moved = valueAt(y, time);
        node.y += moved - target.movedY;
        target.movedY = moved;
      }
      for (const { line, valueAt, set } of changes) set(node, valueAt(line, time));
      if (active) node.active = stepAt(active, time);
    }
  }

  /** Puts moved nodes back to their places, unless somebody has given them others since the clip ended. */
  private release(): void {
    for (const { node, movedX, movedY, left } of this.targets) {
      if (!left || left.x === node.x) node.x -= movedX;
      if (!left || left.y === node.y) node.y -= movedY;
    }
    this.targets = [];
  }
}
