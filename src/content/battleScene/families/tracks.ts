// Common tracks of battle clips. All are strongest in their first frames, and end soon after.
import type { ClipKeys, ClipTrack } from '../../../engine/clip';
import { easeOut, linear, quadIn } from '../../../engine/tween';

const FAST = easeOut(3);

/** Visible from one second to another, with a fade at the end. */
export function visible(from: number, to: number, fade = (to - from) * 0.5, strength = 255): ClipKeys {
  const before: ClipKeys =
    from > 0
      ? [
          [0, 0],
          [from - 0.001, 0],
        ]
      : [];
  return [...before, [from, strength], [to - fade, strength], [to, 0]];
}

/** Exceeds its size at once and shrinks away: flashes, stars. */
export function flash(size: number, from = 0, life = 0.16): ClipTrack {
  return {
    scale: [
      [from, size * 0.7],
      [from + 0.034, size * 1.15],
      [from + life, size * 0.4],
    ],
    opacity: visible(from, from + life, life * 0.4),
  };
}

/** Expands, fast at first, and fades: rings, waves, smoke. */
export function spread(small: number, large: number, from = 0, life = 0.35, strength = 255): ClipTrack {
  return {
    scale: [
      [from, small, FAST],
      [from + life, large],
    ],
    opacity: visible(from, from + life, life * 0.6, strength),
  };
}

/** Appears, stays and disappears, for objects that last a while. */
export function stay(size: number, from: number, to: number): ClipTrack {
  return {
    scale: [
      [from, size * 0.3],
      [from + 0.08, size * 1.12],
      [from + 0.14, size],
      [to - 0.1, size],
      [to, size * 0.8],
    ],
    opacity: visible(from, to, 0.1),
  };
}

/** Falls from a height with growing speed, and stays on the ground. */
export function fall(height: number, from: number, life: number, x = 0): ClipTrack {
  return {
    x: [
      [from, x, linear],
      [from + life, 0],
    ],
    y: [
      [from, height, quadIn],
      [from + life, 0],
    ],
  };
}

export function turn(degrees: number, from: number, life: number): ClipTrack {
  return {
    angle: [
      [from, 0],
      [from + life, degrees],
    ],
  };
}

export function pulse(small: number, large: number, length: number, times = 1): ClipTrack {
  const scale: [number, number][] = [[0, small]];
  for (let i = 0; i < times; i++) {
    scale.push([((i + 0.5) * length) / times, large], [((i + 1) * length) / times, small]);
  }
  return { scale };
}

export function glimmer(weak: number, strong: number, length: number, times = 1): ClipTrack {
  return { opacity: pulse(weak, strong, length, times).scale! };
}
