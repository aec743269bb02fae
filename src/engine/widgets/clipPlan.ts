// Prepared tracks of a clip. All have the same shape, which JavaScript engines read faster than hand-written tracks.
import type { ClipKeys, ClipTrack } from '../clip';
import { mix } from '../colors';
import type { Node } from '../node';
import type { Easing } from '../tween';

interface Line {
  /** Time and value of each key in turn: few arrays, because reading them takes most of the time. */
  keys: readonly number[];
  easings: readonly (Easing | undefined)[];
}

/** A property that a track changes, other than the position and `active`. */
interface Change {
  line: Line;
  valueAt: (line: Line, time: number) => number;
  set: (node: Node, value: number) => void;
}

const SETTERS: { [K in keyof ClipTrack]?: Change['set'] } = {
  scale(node, scale) {
    node.scaleX = scale;
    node.scaleY = scale;
  },
  scaleX(node, scale) {
    node.scaleX = scale;
  },
  scaleY(node, scale) {
    node.scaleY = scale;
  },
  angle(node, angle) {
    node.angle = angle;
  },
  opacity(node, opacity) {
    node.opacity = opacity;
  },
  width(node, width) {
    node.width = width;
  },
  height(node, height) {
    node.height = height;
  },
  color(node, color) {
    node.color = color;
  },
};

/** Properties that a track changes, other than the position. */
export type State = 'scaleX' | 'scaleY' | 'angle' | 'opacity' | 'width' | 'height' | 'color' | 'active';

export interface Plan {
  x: Line | undefined;
  y: Line | undefined;
  changes: readonly Change[];
  active: Line | undefined;
  states: readonly State[];
}

function lineOf(keys: ClipKeys<number | boolean>): Line {
  return {
    keys: keys.flatMap(([at, value]) => [at, Number(value)]),
    easings: keys.map(([, , easing]) => easing),
  };
}

const plans = new WeakMap<ClipTrack, Plan>();

/** Cached, because many nodes play the same clips. */
export function planOf(track: ClipTrack): Plan {
  let plan = plans.get(track);
  if (!plan) {
    const changes = Object.entries(SETTERS).flatMap(([name, set]) => {
      const keys = track[name as keyof ClipTrack];
      return keys ? [{ line: lineOf(keys), valueAt: name === 'color' ? colorAt : valueAt, set }] : [];
    });
    const { x, y, active } = track;
    plan = {
      x: x && lineOf(x),
      y: y && lineOf(y),
      changes,
      active: active && lineOf(active),
      states: statesOf(track),
    };
    plans.set(track, plan);
  }
  return plan;
}

function statesOf({ x: _x, y: _y, scale, ...others }: ClipTrack): State[] {
  const names = Object.keys(others) as State[];
  return scale ? ['scaleX', 'scaleY', ...names] : names;
}

/** Index of the last key that has been reached. */
function indexAt({ keys }: Line, time: number): number {
  let i = 0;
  while (i + 2 < keys.length && keys[i + 2]! <= time) i += 2;
  return i;
}

export function isActiveAt(line: Line, time: number): boolean {
  return line.keys[indexAt(line, time) + 1] === 1;
}

/** Progress from one key to the next, 0 to 1, with easing. */
function shareAt({ keys, easings }: Line, i: number, time: number): number {
  const at = keys[i]!;
  if (time <= at) return 0;
  const share = (time - at) / (keys[i + 2]! - at);
  const easing = easings[i / 2];
  return easing ? easing(share) : share;
}

export function valueAt(line: Line, time: number): number {
  const { keys } = line;
  const i = indexAt(line, time);
  const from = keys[i + 1]!;
  return i + 2 < keys.length ? from + (keys[i + 3]! - from) * shareAt(line, i, time) : from;
}

function colorAt(line: Line, time: number): number {
  const { keys } = line;
  const i = indexAt(line, time);
  const from = keys[i + 1]!;
  return i + 2 < keys.length ? mix(from, keys[i + 3]!, shareAt(line, i, time)) : from;
}
