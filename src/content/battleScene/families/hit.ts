// Where a blow lands: thin where it came from, a star where it went.
import { type Prefab, prefab } from '../../../engine/bundles';
import { Stroke } from '../../../fight/effects/Stroke';
import { SpriteFramsAnimation } from '../../../fight/fighters/body/SpriteFramsAnimation';
import { actor } from './actor';
import type { Tones } from './colors';
import type { Part } from './parts';

const LIFE = 0.22;
const FADES = 0.06;
/** Whoever is struck stays in sight. */
const STRENGTH = 255 * 0.7;

export interface HitLook {
  /** A plain cut, the last one of a series, a spear or an arrow, a fist. */
  kind: 'light' | 'heavy' | 'stab' | 'thud';
  tones?: Tones;
}

export function hit({ kind, tones }: HitLook): Prefab {
  const stroke = (name: HitLook['kind']): Part => ({ picture: `crowd/${name}`, ...(tones && { color: tones[1] }) });
  const strokes: Record<string, Part> = { plain: stroke(kind) };
  if (kind === 'light') strokes.heavy = stroke('heavy');
  const track = {
    scale: [
      [0, 0.74],
      [FADES, 0.74],
      [LIFE, 0.85],
    ],
    opacity: [
      [0, STRENGTH],
      [FADES, STRENGTH],
      [LIFE, 0],
    ],
  } as const;
  const parts = { all: { track, parts: { turned: { parts: strokes } } } };
  return prefab(() => {
    const { root, rootNode, spriteNode, animation } = actor('hit', parts, { play: { length: LIFE } });
    const turned = spriteNode.find('all/turned')!;
    const [plain, heavy] = turned.children;
    const isCut = kind === 'light' || kind === 'heavy';
    root.add(Stroke, { rootNode, spriteNode, turned, plain: plain!, heavy, isCut });
    root.add(SpriteFramsAnimation, { animation });
    return root;
  });
}
