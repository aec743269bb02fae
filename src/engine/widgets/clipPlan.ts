// Prepared tracks of a clip. All have the same shape, which JavaScript engines read faster than hand-written tracks.
import type { ClipKeys, ClipTrack } from '../clip';
import { mix } from '../colors';
import type { Node } from '../node';
import type { Easing } from '../tween';

interface Line<V = number> {
  times: readonly number[];
  values: readonly V[];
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

export interface Plan {
  x: Line | undefined;
  y: Line | undefined;
  changes: readonly Change[];
  active: Line<boolean> | undefined;
}

function lineOf<V>(keys: ClipKeys<V> | undefined): Line<V> | undefined {
  return (
    keys && {
      times: keys.map(([at]) => at),
      values: keys.map(([, value]) => value),
      easings: keys.map(([, , easing]) => easing),
    }
  );
}

const plans = new WeakMap<ClipTrack, Plan>();

/** Cached, because many nodes play the same clips. */
export function planOf(track: ClipTrack): Plan {
  let plan = plans.get(track);
  if (!plan) {
    const changes = Object.entries(SETTERS).flatMap(([name, set]) => {
      const line = lineOf(track[name as keyof ClipTrack] as ClipKeys | undefined);
      return line ? [{ line, valueAt: name === 'color' ? colorAt : valueAt, set }] : [];
    });
    const { x, y, active } = track;
    plan = { x: lineOf(x), y: lineOf(y), changes, active: lineOf(active) };
    plans.set(track, plan);
  }
  return plan;
}

function indexAt({ times }: Line<unknown>, time: number): number {
  let i = 0;
  while (i + 1 < times.length && times[i + 1]! <= time) i++;
  return i;
}

export function stepAt<V>(line: Line<V>, time: number): V {
  return line.values[indexAt(line, time)]!;
}

/** Progress from one key to the next, 0 to 1, with easing. */
function shareAt({ times, easings }: Line, i: number, time: number): number {
  const at = times[i]!;
  if (time <= at) return 0;
  const share = (time - at) / (times[i + 1]! - at);
  const easing = easings[i];
  return easing ? easing(share) : share;
}

export function valueAt(line: Line, time: number): number {
  const i = indexAt(line, time);
  const from = line.values[i]!;
  return i + 1 < line.values.length ? from + (line.values[i + 1]! - from) * shareAt(line, i, time) : from;
}

function colorAt(line: Line, time: number): number {
  const i = indexAt(line, time);
  const from = line.values[i]!;
  return i + 1 < line.values.length ? mix(from, line.values[i + 1]!, shareAt(line, i, time)) : from;
}
