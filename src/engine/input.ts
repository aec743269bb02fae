// Touches, mouse, wheel and keys. Reports of the host are queued until the frame's input step. There, each touch is
// sent to the nodes below it first, and then to global listeners.
import { Component } from './component';
import { host } from './host/host';
import { log } from './log';
import type { Node, Point } from './node';
import { eachRun } from './run';
import { Signals } from './signals';
import { tree } from './tree';

export type TouchPhase = 'begin' | 'move' | 'end' | 'cancel';

/** One finger from start to end; the object stays the same. */
export interface Touch {
  readonly id: number;
  /** Start in milliseconds; only differences between touches count. */
  readonly time: number;
  /** On the screen, in design units from the lower left. */
  x: number;
  y: number;
  readonly startX: number;
  readonly startY: number;
  previousX: number;
  previousY: number;
  /** The node that received the start, and its ancestors. The first one still in the scene receives the rest. */
  holders: readonly Node[];
  /**
   * The node that received the first of several quick taps at the same place; usually `holders[0]`. A node whose taps
   * don't count as the first removes itself.
   */
  firstOn: Node | undefined;
}

export interface Wheel extends Point {
  /** Notches; positive: away from the player. */
  amount: number;
}

declare module './node' {
  interface NodeEvents {
    TOUCH_START: Touch;
    TOUCH_MOVE: Touch;
    /** The finger was lifted above the node. */
    TOUCH_END: Touch;
    /** The finger was lifted elsewhere, or another node has taken over the touch. */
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

interface Finger extends Point {
  id: number;
  /** Milliseconds. Without it, the touch counts as happening when its frame begins, which can be late. */
  time?: number;
}

/** Design units that a finger may move during a tap: about 11 pixels on a phone. */
export const TAP_RADIUS = 20;

/** Quick taps at the same place are less than this apart: milliseconds and design units. */
const QUICK = { ms: 400, distance: 60 };

let queue: (() => void)[] = [];
/** Moved fingers of the last queued report; undefined if that is no move. */
let moves: Map<number, Finger> | undefined;
let touches = new Map<number, Touch>();
/** The only touch that counts while `multiTouch` is off. */
let single: Touch | undefined;
/** The latest touches of all fingers, newest first. */
let recent: Touch[] = [];
let keys = new Set<string>();

export const input = {
  /** Every touch and key, after the nodes have received it. */
  events: new Signals<ScreenTouches>(),
  /**
   * If off, a second finger is ignored. Fingers that were down before, e.g. on the stick, don't count, nor do those that
   * rest on a background.
   */
  multiTouch: true,

  get touches(): readonly Touch[] {
    return [...touches.values()];
  },

  /** @internal For hosts. Positions are in design units from the lower left of the screen. */
  report(phase: TouchPhase, fingers: readonly Finger[]): void {
    if (phase !== 'move') {
      put(() => handle(phase, fingers));
      return;
    }
    // Devices report each finger separately. All moves of a frame become one event, so that two fingers can pinch.
    if (!moves) {
      const moved = new Map<number, Finger>();
      put(() => handle('move', moved.values()));
      moves = moved;
    }
    for (const finger of fingers) moves.set(finger.id, finger);
  },

  /** @internal */
  reportWheel(wheel: Wheel): void {
    put(() => nodeAt(wheel, 'MOUSE_WHEEL')?.dispatch('MOUSE_WHEEL', wheel));
  },

  /** @internal Ignores key repeats. */
  reportKey(key: string, down: boolean): void {
    put(() => {
      if (down === keys.has(key)) return;
      if (down) keys.add(key);
      else keys.delete(key);
      input.events.emit(down ? 'keyDown' : 'keyUp', key);
    });
  },

  /** Takes a touch away from the nodes below `node`, as a list does from its cells when it scrolls. */
  takeOver(touch: Touch, node: Node): void {
    const { holders } = touch;
    const at = holders.indexOf(node);
    if (at <= 0) return;
    touch.holders = holders.slice(at);
    for (const below of holders.slice(0, at)) below.emit('TOUCH_CANCEL', touch);
  },

  /** Gives a touch that has just started to what lies behind `node`; with `goal`, only if that is `goal`. */
  passOn(touch: Touch, node: Node, goal?: Node): void {
    node.touchable = false;
    if (!goal || nodeAt(touch) === goal) {
      node.emit('TOUCH_CANCEL', touch);
      start(touch);
    }
    node.touchable = true;
  },
};

eachRun(() => {
  queue = [];
  moves = undefined;
  touches = new Map();
  single = undefined;
  recent = [];
  keys = new Set();
  input.events.clear();
  input.multiTouch = true;
});

function put(report: () => void): void {
  moves = undefined;
  queue.push(report);
}

export function flushInput(): void {
  if (queue.length === 0) return;
  moves = undefined;
  for (const report of queue.splice(0)) {
    try {
      report();
    } catch (error) {
      log.caught('Input failed:', error);
    }
  }
}

function handle(phase: TouchPhase, fingers: Iterable<Finger>): void {
  const changed: Touch[] = [];
  for (const finger of fingers) {
    const touch = phase === 'begin' ? begin(finger) : proceed(phase, finger);
    if (touch) changed.push(touch);
  }
  if (changed.length > 0) input.events.emit(phase, changed);
}

function begin({ id, x, y, time = host().now() }: Finger): Touch | undefined {
  if (touches.has(id) || (!input.multiTouch && single && isHolding(single))) return undefined;
  const place = { x, y, startX: x, startY: y, previousX: x, previousY: y };
  const touch: Touch = { id, time, ...place, holders: [], firstOn: undefined };
  touches.set(id, touch);
  single = input.multiTouch ? undefined : touch;
  start(touch);
  recent = [touch, ...recent.filter((one) => isSoonAfter(touch, one))];
  return touch;
}

function proceed(phase: Exclude<TouchPhase, 'begin'>, { id, x, y }: Finger): Touch | undefined {
  const touch = touches.get(id);
  if (!touch) return undefined;
  touch.previousX = touch.x;
  touch.previousY = touch.y;
  touch.x = x;
  touch.y = y;
  if (phase !== 'move') touches.delete(id);
  const node = touch.holders.find((holder) => holder.running);
  if (phase === 'move') node?.dispatch('TOUCH_MOVE', touch);
  else if (node) {
    const isOver = node === touch.holders[0] && (isTap(touch) || node.containsPoint(node.fromScreen(touch)));
    node.dispatch(phase === 'end' && isOver ? 'TOUCH_END' : 'TOUCH_CANCEL', touch);
  }
  return touch;
}

function start(touch: Touch): void {
  touch.holders = nodeAt(touch)?.pathToRoot ?? [];
  const before = recent.find((one) => isSoonAfter(touch, one) && isNear(touch, one));
  touch.firstOn = before?.firstOn ?? touch.holders[0];
  touch.holders[0]?.dispatch('TOUCH_START', touch);
}

/** A finger that stays in place also presses a node that moves away from under it. */
const isTap = ({ x, y, startX, startY }: Touch): boolean => Math.hypot(x - startX, y - startY) < TAP_RADIUS;

/** If the clock was set back since, the earlier touch doesn't count either; otherwise it would for hours. */
const isSoonAfter = ({ time }: Touch, before: Touch): boolean => Math.abs(time - before.time) < QUICK.ms;

const isNear = ({ x, y }: Touch, { startX, startY }: Touch): boolean =>
  Math.hypot(x - startX, y - startY) < QUICK.distance;

/** Whether a finger is still on something that it can press or drag. Where no node is, it may drag the view. */
function isHolding(touch: Touch): boolean {
  const [node] = touch.holders;
  return touches.get(touch.id) === touch && (!node || (node.running && !node.get(BlockTouches)));
}

/** Topmost node at a point that listens to this event. Masks hide what is outside them. */
export function nodeAt(point: Point, event: 'TOUCH_START' | 'MOUSE_WHEEL' = 'TOUCH_START'): Node | undefined {
  return tree.root && search(tree.root, point, event);
}

function search(node: Node, point: Point, event: 'TOUCH_START' | 'MOUSE_WHEEL'): Node | undefined {
  if (!node.running || !node.touchable) return undefined;
  if (node.mask && !node.mask.shows(node.fromScreen(point))) return undefined;
  const children = node.drawOrder;
  for (let i = children.length - 1; i >= 0; i--) {
    const found = search(children[i]!, point, event);
    if (found) return found;
  }
  return node.hasListener(event) && node.containsPoint(node.fromScreen(point)) ? node : undefined;
}

/**
 * Stops all touches on its node, so that nothing behind it is pressed or scrolled. Marks the node as a background for
 * `multiTouch`.
 */
export class BlockTouches extends Component {
  override onLoad(): void {
    this.node.on('TOUCH_START', this.swallow, this);
    this.node.on('MOUSE_WHEEL', this.swallow, this);
  }

  private swallow(): void {}
}
