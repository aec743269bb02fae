// A number that jumps out over a head: damage, healing. Its colour tells the kind.
import { type Prefab, prefab } from '../../../engine/bundles';
import type { ClipTrack } from '../../../engine/clip';
import { easeOut, quadOut } from '../../../engine/tween';
import { actor } from './actor';
import type { Part } from './parts';
import { flash, seen } from './tracks';

/** Signs of the elements, and how large they are over a number. */
const MARKS = {
  'fx/flame': 0.32,
  'fx/drop': 0.75,
  'fx/zap': 0.42,
  'fx/flake': 0.7,
  'fx/leaf': 0.7,
  'fx/thorn': 0.36,
  'fx/plus': 0.6,
};

export interface NumberLook {
  color: number;
  size?: number;
  /** Larger, tilted, and with a star behind it. */
  crit?: boolean;
  /** A small sign of the element over the number. */
  mark?: keyof typeof MARKS;
}

export function numberTip({ color, size = 40, crit, mark }: NumberLook): Prefab {
  const length = crit ? 0.85 : 0.7;
  const parts: Record<string, Part> = {};
  if (crit) parts.star = { picture: 'fx/burst', color: 0xee5f4c, scaleY: 0.7, track: flash(1, 0, 0.2) };
  const inner: Record<string, Part> = {
    number: { text: { text: '0', size, color, outline: [0x3a2a35, crit ? 6 : 5] }, angle: crit ? 8 : 0 },
  };
  if (mark) inner.mark = { picture: mark, y: size * 0.86, scale: MARKS[mark], color };
  parts.tip = { parts: inner, track: rise(crit ? 64 : 54, length, crit ? 1.7 : 1.4) };
  return prefab(() => actor('numberTip', parts, { play: { length } }).root);
}

/** Large at once, then up, slower and slower. */
export function rise(height: number, length: number, size = 1.4): ClipTrack {
  return {
    y: [
      [0, 0, easeOut(2.4)],
      [length, height],
    ],
    scale: [
      [0, size * 0.8],
      [0.05, size, quadOut],
      [0.17, 1],
      [length - 0.15, 1],
      [length, 0.7],
    ],
    opacity: seen(0, length, 0.15),
  };
}
