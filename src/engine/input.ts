// Touches, mouse, wheel and keys. What the host reports is kept until the frame's input step; there each touch goes to
// the nodes under it first and then to whoever listens to the whole screen.
import { Component } from './component';
import { log } from './log';
import type { Node, Point } from './node';
import { eachRun } from './run';
import { Signals } from './signals';
import { tree } from './tree';
import { Label } from './visuals/Label';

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
  /**
   * Begun where a finger has tapped just before: so are all taps of a quick run but its first, and those on what has come up
   * there too lately to be read.
   */
  readonly isRepeated: boolean;
  /**
   * The thumb goes on tapping on something that has closed, moved or changed meanwhile, and has hit what came in its place or
   * lay behind. Whatever a tap presses takes no notice of it, until the thumb has rested, or has tapped in vain for long.
   */
  readonly isStray: boolean;
  /** What the player means with it: while he taps on, what he has tapped first. */
  aim: Aim | undefined;
  /** The node that got the begin, and all above it: the first that is still in the scene gets the rest. */
  holders: readonly Node[];
}

interface Aim extends Point {
  node: Node;
  /** When he last hit it. */
  at: number;
  /** On it, without the figures: those of a price change with each purchase. */
  words: string;
  /** Another tap there would no longer do what he meant. */
  isOver?: boolean;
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

interface Finger extends Point {
  id: number;
}

interface Tap extends Point {
  /** What was tapped. */
  node: Node | undefined;
  aim: Aim | undefined;
  /** When the finger was lifted. */
  at: number;
}

/** Seconds without a tap that end a quick run of them, and how far apart, in design units, a thumb sets them. */
const RUN_ENDS_AFTER = 0.6;
/** Seconds until a thumb that has changed what lies under it counts as having read that. */
const READ_AFTER = 1.5;
/** Seconds between taps of a thumb that doesn't look. */
const HASTE = 0.4;
/** Seconds after which a thumb that taps on in vain wants what it sees. */
const GIVES_UP_AFTER = 1.8;
const SAME_PLACE = 88;
/** How far a thumb strays that doesn't look. */
const SAME_SPOT = 48;
const FIGURES = /[\d.,:/+%万亿\s-]/g;

let queue: (() => void)[] = [];
/** What the last report of the queue tells, if it is one of moves. */
let moves: Map<number, Finger> | undefined;
let touches = new Map<number, Touch>();
/** The only one that is seen while `multiTouch` is off. */
let single: Touch | undefined;
let keys = new Set<string>();
/** Those of which the next one may be a repetition. */
let taps: Tap[] = [];
let latest: Touch | undefined;
/** Seconds of frames: whoever taps on while the game hangs has seen nothing new, so a hitch is no pause. */
let time = 0;

export const input = {
  /** After the nodes: every touch and key, wherever it fell. */
  events: new Signals<ScreenTouches>(),
  /** When off, a second finger is not seen. One that has lain there since before bars no other: a thumb still on the stick. */
  multiTouch: true,

  get touches(): readonly Touch[] {
    return [...touches.values()];
  },

  /** The one that has begun or ended last: whatever the player sets off now, he does with this. */
  get latest(): Touch | undefined {
    return latest;
  },

  /** The next tap is the first of its run, wherever it falls. */
  forgetTaps(): void {
    taps = [];
  },

  /** A tap there does something else from now on, though it looks the same: whoever taps on has not meant that. */
  endAim(node: Node): void {
    for (const { aim } of taps) if (aim?.node === node) aim.isOver = true;
  },

  /** @internal For hosts: places are in design units from the lower left of the screen. */
  report(phase: TouchPhase, fingers: readonly Finger[]): void {
    if (phase !== 'move') {
      put(() => handle(phase, fingers));
      return;
    }
    // All moves of a frame are one event, though devices tell of each finger by itself: two of them can pinch.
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

  /** @internal Repeats of a key that is held are dropped. */
  reportKey(key: string, down: boolean): void {
    put(() => {
      if (down === keys.has(key)) return;
      if (down) keys.add(key);
      else keys.delete(key);
      input.events.emit(down ? 'keyDown' : 'keyUp', key);
    });
  },

  /** Takes a running touch away from the nodes below, as a scrolled list does from its cells. */
  takeOver(touch: Touch, node: Node): void {
    const { holders } = touch;
    const at = holders.indexOf(node);
    if (at <= 0) return;
    touch.holders = holders.slice(at);
    for (const below of holders.slice(0, at)) below.emit('TOUCH_CANCEL', touch);
  },
};

eachRun(() => {
  queue = [];
  moves = undefined;
  touches = new Map();
  single = undefined;
  keys = new Set();
  taps = [];
  latest = undefined;
  time = 0;
  input.events.clear();
  input.multiTouch = true;
});

function put(report: () => void): void {
  moves = undefined;
  queue.push(report);
}

/** `seconds` have passed on the screen since the last frame. */
export function flushInput(seconds = 0): void {
  time += seconds;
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
  for (const { id, x, y } of fingers) {
    if (phase === 'begin') {
      if (touches.has(id) || (!input.multiTouch && single && touches.get(single.id) === single)) continue;
      const from = { startX: x, startY: y, previousX: x, previousY: y };
      const target = nodeAt({ x, y });
      const repeats = { isRepeated: isRepeated({ x, y }), ...aimAt(target, { x, y }) };
      const touch: Touch = { id, x, y, ...from, ...repeats, holders: target?.wayUp ?? [] };
      latest = touch;
      touches.set(id, touch);
      single = input.multiTouch ? undefined : touch;
      changed.push(touch);
      touch.holders[0]?.dispatch('TOUCH_START', touch);
      continue;
    }
    const touch = touches.get(id);
    if (!touch) continue;
    touch.previousX = touch.x;
    touch.previousY = touch.y;
    touch.x = x;
    touch.y = y;
    changed.push(touch);
    if (phase !== 'move') {
      touches.delete(id);
      latest = touch;
      const isTap = isNear(touch, { x: touch.startX, y: touch.startY });
      if (isTap) taps.push({ x, y, node: touch.holders[0], aim: touch.aim, at: time });
    }
    const node = touch.holders.find((holder) => holder.running);
    if (!node) continue;
    if (phase === 'move') node.dispatch('TOUCH_MOVE', touch);
    else {
      const isOver = node === touch.holders[0] && node.holds(node.fromScreen(touch));
      node.dispatch(phase === 'end' && isOver ? 'TOUCH_END' : 'TOUCH_CANCEL', touch);
    }
  }
  if (changed.length > 0) input.events.emit(phase, changed);
}

function isRepeated(place: Point): boolean {
  taps = taps.filter(({ at }) => time - at < READ_AFTER);
  return taps.some((tap) => isNear(tap, place) && (time - tap.at < RUN_ENDS_AFTER || nodeAt(tap) !== tap.node));
}

function aimAt(node: Node | undefined, place: Point): Pick<Touch, 'aim' | 'isStray'> {
  const aim = node && { node, words: wordsOn(node), at: time, ...place };
  const before = taps.filter((tap) => time - tap.at < hasteOf(tap) && isNear(tap, place, SAME_SPOT)).at(-1)?.aim;
  const isMeant = !before || (!before.isOver && (isSame(before, aim) || hasLeft(before)));
  const isStray = !isMeant && time - before.at < GIVES_UP_AFTER;
  return { aim: isStray ? before : aim, isStray };
}

/** What looks the same takes longer to be noticed. */
const hasteOf = ({ aim }: Tap) => (aim?.isOver ? RUN_ENDS_AFTER : HASTE);

function wordsOn(node: Node): string {
  const labels = node.getAllBelow(Label).filter((label) => label.node.running);
  return labels.map(({ text }) => text.replace(FIGURES, '')).join('|');
}

/** To the player, too, who finds the same button in the same place of another panel. */
function isSame(before: Aim, now: Aim | undefined): boolean {
  if (before.node === now?.node) return true;
  return before.node.name !== '' && before.node.name === now?.node.name && before.words === now.words;
}

/** He could tap again on what he has tapped before, and has turned to what lies beside it. */
const hasLeft = (before: Aim) => nodeAt(before) === before.node;

function isNear(a: Point, b: Point, way = SAME_PLACE): boolean {
  return Math.hypot(a.x - b.x, a.y - b.y) < way;
}

/** The uppermost node at a point of the screen that listens to this event; masks hide what lies outside them. */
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
  return node.hears(event) && node.holds(node.fromScreen(point)) ? node : undefined;
}

/** Catches every touch on its node, so that nothing below it is pressed or scrolled. */
export class BlockTouches extends Component {
  override onLoad(): void {
    this.node.on('TOUCH_START', this.swallow, this);
    this.node.on('MOUSE_WHEEL', this.swallow, this);
  }

  private swallow(): void {}
}
