// Plays animation clips on its node. `END` is sent only by the clip started last, and not if it is stopped.
import { callByText } from '../callByText';
import type { Clip } from '../clip';
import { Component } from '../component';
import { log } from '../log';
import type { Node, Point } from '../node';
import { run } from '../run';
import { Signals } from '../signals';
import { isActiveAt, type Plan, planOf, type State, valueAt } from './clipPlan';

interface ClipEvents {
  END: [name: string];
}

export interface ClipOptions {
  speed?: number;
  /** Start time in seconds. */
  from?: number;
  times?: number;
}

interface Target {
  node: Node;
  plan: Plan;
  /** How far the clip has moved the node. */
  movedX: number;
  movedY: number;
  /** Position of the node when the clip ended. */
  left: Point | undefined;
}

export class ClipPlayer extends Component {
  clips: Readonly<Record<string, Clip>> = {};
  /** Clip that `play()` starts; by default the first in `clips`. */
  first = '';
  playOnLoad = false;
  /** Gets the events that none of the node's own components handles. */
  receiver: object | undefined;
  timeScale = 1;
  paused = false;
  readonly events = new Signals<ClipEvents>();

  /** Name of the clip started last. */
  current = '';
  private clip: Clip | undefined;
  private time = 0;
  private speed = 1;
  private timesLeft = 0;
  private nextEvent = 0;
  /** Time of the next event or end. */
  private due = 0;
  private turn = 0;
  /** Frame in which the clip was started. */
  private since = -1;
  private targets: readonly Target[] = [];
  /** Cache of the targets of each clip, because most clips play repeatedly. */
  private readonly known = new Map<Clip, readonly Target[]>();
  /** Properties of nodes before a clip first changed them. */
  private readonly origins = new Map<Node, Partial<Record<State, number | boolean>>>();
  /** The node's `life` when it last became active; shows that it has come from a pool since. */
  private lifeSeen = -1;

  // Not in `onLoad`, which is not called again for a node from a pool.
  override onEnable(): void {
    if (this.playOnLoad && this.lifeSeen !== this.node.life) this.play();
    this.lifeSeen = this.node.life;
  }

  get playing(): boolean {
    return this.clip !== undefined;
  }

  get playedTime(): number {
    return this.time;
  }

  lengthOf(name: string): number {
    return this.clips[name]?.length ?? 0;
  }

  /** Starts a clip, replacing the running one. Returns false and changes nothing for an unknown name. */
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
    this.due = this.nextDue(clip);
    this.targets = this.findTargets(clip);
    this.show();
    return true;
  }

  private nextDue({ events, length }: Clip): number {
    return Math.min(events?.[this.nextEvent]?.[0] ?? length, length);
  }

  /** Leaves all nodes as they are. The next clip still starts from their original positions. */
  stop(): void {
    this.clip = undefined;
    for (const target of this.targets) target.left ??= { x: target.node.x, y: target.node.y };
  }

  override animate(dt: number): void {
    if (!this.clip || this.paused || this.since === run.frame) return;
    this.time += dt * this.speed * this.timeScale;
    const { turn, clip } = this;
    while (this.time >= this.due && turn === this.turn && this.clip === clip) {
      const event = clip.events?.[this.nextEvent];
      if (event && event[0] <= this.time) {
        this.nextEvent++;
        this.due = this.nextDue(clip);
        callByText(event[1], ...this.node.components, this.receiver);
      } else {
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
        this.due = this.nextDue(clip);
        if (clip.length === 0) break;
      }
    }
    if (turn === this.turn && this.clip) this.show(false);
  }

  override onPooled(): void {
    this.release();
    this.stop();
    // Restores what the last clip has changed, because the next one may not set it.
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
        const plan = planOf(track);
        found.push({ node, plan, movedX: 0, movedY: 0, left: undefined });
        this.remember(node, plan);
      } else log.warn(`Clip ${this.current} finds no node ${path} below ${this.node.path}`);
    }
    if (found.length === paths.length) this.known.set(clip, found);
    return found;
  }

  private remember(node: Node, { states }: Plan): void {
    const origin = this.origins.get(node) ?? {};
    for (const name of states) origin[name] ??= node[name];
    this.origins.set(node, origin);
  }

  /** Skips invisible nodes, except when the clip starts or ends, because they may be shown later. */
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
      if (active) node.active = isActiveAt(active, time);
    }
  }

  /** Moves nodes back to their original positions, unless they were moved otherwise after the clip ended. */
  private release(): void {
    for (const { node, movedX, movedY, left } of this.targets) {
      if (!left || left.x === node.x) node.x -= movedX;
      if (!left || left.y === node.y) node.y -= movedY;
    }
    this.targets = [];
  }
}
