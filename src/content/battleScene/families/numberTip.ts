// Number above a fighter: damage or healing. Its colour and sign show the kind of damage.
import { type Prefab, prefab } from '../../../engine/bundles';
import type { ClipTrack } from '../../../engine/clip';
import { easeOut, quadOut } from '../../../engine/tween';
import { Label } from '../../../engine/visuals/Label';
import { BattleNumTip, START_SCALE } from '../../../fight/effects/BattleNumTip';
import { SpriteFramsAnimation } from '../../../fight/fighters/body/SpriteFramsAnimation';
import { actor } from './actor';
import type { Part } from './parts';
import { visible } from './tracks';

/** Pictures of the signs, and their scales. */
const SIGNS = {
  'fx/flame': 0.32,
  'fx/drop': 0.75,
  'fx/zap': 0.42,
  'fx/flake': 0.7,
  'fx/leaf': 0.7,
  'fx/thorn': 0.36,
  'fx/plus': 0.6,
  'fx/heart': 0.5,
};

export interface NumberLook {
  color: number;
  size?: number;
  /** Critical hits are tilted, with a star behind the number. */
  crit?: boolean;
  heals?: boolean;
  /** Sign above the number. */
  mark?: keyof typeof SIGNS;
}

const LENGTH = 0.7;

export function numberTip({ color, size = 34, crit = false, heals = false, mark }: NumberLook): Prefab {
  const inner: Record<string, Part> = {};
  if (crit) inner.star = { picture: 'crowd/star', scale: 0.6 };
  const text = { text: '0', size, color, outline: [0x3a2a35, 5] } as const;
  inner.number = { text, angle: crit ? 6 : 0 };
  if (mark) inner.mark = { picture: mark, y: size * 0.86, scale: SIGNS[mark], color };
  const parts = { whole: { parts: { tip: { parts: inner, track: rise(54, LENGTH, START_SCALE) } } } };
  return prefab(() => {
    const { root, rootNode, spriteNode, animation } = actor('numberTip', parts, { play: { length: LENGTH } });
    const numLabel = spriteNode.findDeep('number')!.need(Label);
    const whole = spriteNode.find('whole')!;
    const tip = whole.find('tip')!;
    root.add(BattleNumTip, { rootNode, spriteNode, numLabel, whole, tip, isCrit: crit, heals });
    root.add(SpriteFramsAnimation, { animation });
    return root;
  });
}

/** Appears enlarged, then rises more and more slowly. */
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
    opacity: visible(0, length, 0.15),
  };
}
