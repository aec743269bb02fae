// Where a blow lands: thin where it came from, a star where it went.
import { type Prefab, prefab } from '../../../engine/bundles';
import { Stroke } from '../../../fight/effects/Stroke';
import { SpriteFramsAnimation } from '../../../fight/fighters/body/SpriteFramsAnimation';
import { actor } from './actor';
import type { Tones } from './colors';
import type { Part } from './parts';

const LIFE = 0.22;
const FADES = 0.06;

/** They fly on the way the blow went, so that it is felt where it landed, and have gone before the next one. */
const GLINTS = {
  of: ['fx/star4'],
  burst: 4,
  speed: [240, 520],
  direction: [-50, 50],
  life: [0.12, 0.2],
  startScale: [0.5, 0.9],
  colors: [0xffffff, 0xffd860],
} as const;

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
      [FADES, 0.9],
      [LIFE, 1],
    ],
    opacity: [
      [0, 255],
      [FADES, 255],
      [LIFE, 0],
    ],
  } as const;
  // In a group of its own, since the clip itself switches them on.
  const parts = {
    all: { track, parts: { turned: { parts: strokes } } },
    glints: { parts: { sparks: { sparks: GLINTS } } },
  };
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
