// Test driver that acts like a player: finds texts and nodes on the screen, taps, drags, types and waits. The same
// script runs headless and in a browser, on different machines.
import { director } from '../../src/engine/director';
import { nodeAt, type TouchPhase } from '../../src/engine/input';
import { log } from '../../src/engine/log';
import { Node, type Point } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import { Label } from '../../src/engine/visuals/Label';
import { isOnScreen, middleOf } from './onScreen';

export interface Machine {
  frame(seconds?: number): Promise<void>;
  touch(phase: TouchPhase, point: Point, finger: number): void;
  key(name: string, down: boolean): void;
  type(text: string): void;
  now(): number;
  setNow(ms: number): void;
}

const FRAMES_A_SECOND = 60;
const DRAG_STEPS = 8;

export class Play {
  constructor(readonly machine: Machine) {}

  async frames(count: number): Promise<void> {
    for (let i = 0; i < count; i++) await this.machine.frame();
  }

  async seconds(seconds: number): Promise<void> {
    await this.frames(Math.ceil(seconds * FRAMES_A_SECOND));
  }

  /** Plays until `test` returns a truthy value. Throws with the texts on the screen after `seconds`. */
  async until<T>(test: () => T, seconds = 10, what = test.toString()): Promise<NonNullable<T>> {
    for (let frame = 0; frame <= seconds * FRAMES_A_SECOND; frame++) {
      const found = test();
      if (found) return found;
      await this.machine.frame();
    }
    throw new Error(`Not within ${seconds} s: ${what}\n${this.describe()}`);
  }

  /** Moves the clock forward at once, as if the device had slept. */
  async later(seconds: number): Promise<void> {
    this.machine.setNow(this.machine.now() + seconds * 1000);
    await this.frames(1);
  }

  /** Visible texts, from top to bottom. */
  texts(): string[] {
    return this.labels()
      .sort((a, b) => b.node.toScreen().y - a.node.toScreen().y)
      .map((label) => label.text);
  }

  sees(text: string): boolean {
    return this.labels().some((label) => label.text.includes(text));
  }

  /** Finds a node by path, by name, or by the text it shows. */
  find(what: string | Node): Node | undefined {
    if (what instanceof Node) return what;
    const { root } = director;
    const byName = root.find(what) ?? root.findDeep(what);
    if (byName?.running) return byName;
    const labels = this.labels();
    return (labels.find((label) => label.text === what) ?? labels.find((label) => label.text.includes(what)))?.node;
  }

  /** Taps the middle of a node, once no panel is opening. Throws if something else covers it. */
  async tap(what: string | Node | Point): Promise<void> {
    const point = what instanceof Object && !(what instanceof Node) ? what : await this.reach(what);
    this.machine.touch('begin', point, 1);
    await this.frames(3);
    this.machine.touch('end', point, 1);
    await this.frames(2);
  }

  async drag(from: string | Node | Point, by: Point, seconds = 0.2): Promise<void> {
    const start = from instanceof Object && !(from instanceof Node) ? from : await this.reach(from);
    this.machine.touch('begin', start, 1);
    await this.frames(1);
    for (let step = 1; step <= DRAG_STEPS; step++) {
      const share = step / DRAG_STEPS;
      this.machine.touch('move', { x: start.x + by.x * share, y: start.y + by.y * share }, 1);
      await this.frames(Math.max(1, Math.round((seconds * FRAMES_A_SECOND) / DRAG_STEPS)));
    }
    this.machine.touch('end', { x: start.x + by.x, y: start.y + by.y }, 1);
    await this.frames(2);
  }

  async press(key: string, seconds = 0.05): Promise<void> {
    this.machine.key(key, true);
    await this.seconds(seconds);
    this.machine.key(key, false);
    await this.frames(1);
  }

  /** Types into the field that was tapped last. */
  async type(text: string): Promise<void> {
    this.machine.type(text);
    await this.frames(1);
  }

  /** Adds a node to the screen. Its components only load then. */
  mount<N extends Node>(node: N): N {
    if (node.x === 0 && node.y === 0) {
      node.x = screen.width / 2;
      node.y = screen.height / 2;
    }
    return director.root.attach(node);
  }

  /** Log lines that report errors. */
  errors(): string[] {
    return log.lines.filter((line) => line.level === 'error').map((line) => line.text);
  }

  private async reach(what: string | Node): Promise<Point> {
    const node = await this.until(() => this.find(what), 5, `finds ${what instanceof Node ? what.path : what}`);
    await this.until(() => nodeAt(middleOf(node))?.name !== 'TopMask', 1, 'the input mask is gone');
    const point = middleOf(node);
    if (!isOnScreen(point)) {
      throw new Error(`${node.path} is not on the screen, but at ${Math.round(point.x)}, ${Math.round(point.y)}`);
    }
    const hit = nodeAt(point);
    if (!hit || !(node.isBelow(hit) || hit.isBelow(node))) {
      throw new Error(
        `${node.path} cannot be tapped: ${hit ? `${hit.path} lies on it` : 'nothing there takes a touch'}`,
      );
    }
    return point;
  }

  private labels(): Label[] {
    return director.root.getAllBelow(Label).filter((label) => label.text !== '' && isSeen(label.node));
  }

  private describe(): string {
    return `On the screen: ${this.texts().join(' | ')}\nErrors: ${this.errors().slice(-5).join('\n')}`;
  }
}

function isSeen(node: Node): boolean {
  if (!node.running) return false;
  const middle = middleOf(node);
  for (let at: Node | undefined = node; at; at = at.parent) {
    if (at.opacity === 0 || at.scaleX === 0) return false;
    if (at.mask && !at.mask.shows(at.fromScreen(middle))) return false;
  }
  return isOnScreen(middle);
}
