// Touches, mouse, wheel and keys. What the host reports is kept until the frame's input step; there each touch goes to
// the nodes under it first and then to whoever listens to the whole screen.
import { Component } from './component';
import { log } from './log';
import type { Node, Point } from './node';
import { eachRun } from './run';
import { Signals } from './signals';
import { tree } from './tree';

export type TouchPhase = 'begin' | 'move' | 'end' | 'cancel';

/** One finger from its begin to its end; the same object all the time. */
export interface Touch {
  readonly id: number;
  /** On the screen, in design units from the lower left. */
  x: number;
  y: number;
  readonly startX: number;
  readonly startY: number;
  previousX: number;
  previousY: number;
  /** The node that got the begin, and gets the rest. */
  node: Node | undefined;
}

export interface Wheel extends Point {
  /** Above 0 is away from the player. */
  amount: number;
}

declare module './node' {
  interface NodeEvents {
    TOUCH_START: Touch;
    TOUCH_MOVE: Touch;
    /** Lifted over the node. */
    TOUCH_END: Touch;
    /** Lifted elsewhere, or taken over by somebody else. */
    TOUCH_CANCEL: Touch;
    MOUSE_WHEEL: Wheel;
  }
}

interface ScreenTouches {
  begin: [touches: Touch[]];
  move: [touches: Touch[]];
  end: [touches: Touch[]];
  cancel: [touches: Touch[]];
  keyDown: [key: string];
  keyUp: [key: string];
}

interface Report {
  phase: TouchPhase;
  points: { id: number; x: number; y: number }[];
}

let queue: (() => void)[] = [];
let touches = new Map<number, Touch>();
let keys = new Set<string>();

export const input = {
  /** After the nodes: every touch and key, wherever it fell. */
  events: new Signals<ScreenTouches>(),
  /** When off, a second finger is not seen. */
  multiTouch: true,

  get touches(): readonly Touch[] {
    return [...touches.values()];
  },

  /** @internal For hosts: points are in design units from the lower left of the screen. */
  report(phase: TouchPhase, points: Report['points']): void {
    queue.push(() => handle({ phase, points }));
  },

  /** @internal */
  reportWheel(wheel: Wheel): void {
    queue.push(() => nodeAt(wheel, 'MOUSE_WHEEL')?.dispatch('MOUSE_WHEEL', wheel));
  },

  /** @internal Repeats of a key that is held are dropped. */
  reportKey(key: string, down: boolean): void {
    queue.push(() => {
      if (down === keys.has(key)) return;
      if (down) keys.add(key);
      else keys.delete(key);
      input.events.emit(down ? 'keyDown' : 'keyUp', key);
    });
  },

  /** Takes a running touch away from the node that has it, as a scrolled list does from its cells. */
  takeOver(touch: Touch, node: Node): void {
    const former = touch.node;
    if (!former || former === node) return;
    touch.node = undefined;
    if (former.valid) {
      // Those above the new holder never lose it.
      for (let at: Node | undefined = former; at && at !== node; at = at.parent) at.emit('TOUCH_CANCEL', touch);
    }
    touch.node = node;
  },
};

eachRun(() => {
  queue = [];
  touches = new Map();
  keys = new Set();
  input.multiTouch = true;
});

export function flushInput(): void {
  if (queue.length === 0) return;
  for (const report of queue.splice(0)) {
    try {
      report();
    } catch (error) {
      log.error('Input failed:', error);
    }
  }
}

function handle({ phase, points }: Report): void {
  const changed: Touch[] = [];
  for (const { id, x, y } of points) {
    if (phase === 'begin') {
      if (touches.has(id) || (!input.multiTouch && touches.size > 0)) continue;
      const touch: Touch = { id, x, y, startX: x, startY: y, previousX: x, previousY: y, node: undefined };
      touches.set(id, touch);
      changed.push(touch);
      touch.node = nodeAt(touch, 'TOUCH_START');
      touch.node?.dispatch('TOUCH_START', touch);
      continue;
    }
    const touch = touches.get(id);
    if (!touch) continue;
    touch.previousX = touch.x;
    touch.previousY = touch.y;
    touch.x = x;
    touch.y = y;
    changed.push(touch);
    const { node } = touch;
    if (phase !== 'move') touches.delete(id);
    if (!node?.valid || !node.running) continue;
    if (phase === 'move') node.dispatch('TOUCH_MOVE', touch);
    else if (phase === 'end' && node.holds(node.fromScreen(touch))) node.dispatch('TOUCH_END', touch);
    else node.dispatch('TOUCH_CANCEL', touch);
  }
  if (changed.length > 0) input.events.emit(phase, changed);
}

/** The uppermost node at a point of the screen that listens to this event; masks hide what lies outside them. */
export function nodeAt(point: Point, event: 'TOUCH_START' | 'MOUSE_WHEEL' = 'TOUCH_START'): Node | undefined {
  return tree.root && search(tree.root, point, event);
}

function search(node: Node, point: Point, event: 'TOUCH_START' | 'MOUSE_WHEEL'): Node | undefined {
  if (!node.running) return undefined;
  if (node.mask && !node.mask.shows(node.fromScreen(point))) return undefined;
  const children = node.drawOrder;
  for (let i = children.length - 1; i >= 0; i--) {
    const found = search(children[i]!, point, event);
    if (found) return found;
  }
  return node.hears(event) && node.holds(node.fromScreen(point)) ? node : undefined;
}

/** Catches every touch on its node, so that nothing below it is pressed. */
export class BlockTouches extends Component {
  override onLoad(): void {
    this.node.on('TOUCH_START', this.swallow, this);
  }

  private swallow(): void {}
}
