// Where a blow lands: thin where it came from, a star where it went.
import { type Prefab, prefab } from '../../../engine/bundles';
import { Particles } from '../../../engine/visuals/Particles';
import { HitSpark } from '../../../fight/effects/HitSpark';
import { SpriteFramsAnimation } from '../../../fight/fighters/body/SpriteFramsAnimation';
import { actor } from './actor';
import type { Tones } from './colors';
import type { Part } from './parts';

const LIFE = 0.22;
const FADES = 0.06;

/** They fly on the way the blow went, so that it is felt where it landed, and have gone before the next one. */
const GLINTS = {
  of: ['fx/star4'],
  burst: 6,
  spread: { x: 12, y: 20 },
  speed: [600, 1300],
  direction: [-50, 50],
  life: [0.12, 0.2],
  startScale: [0.4, 0.8],
  colors: [0xffffff, 0xffd860],
} as const;

/** Of whoever falls. */
const SPLINTERS = {
  of: ['fx/chip'],
  burst: 10,
  speed: [420, 1000],
  direction: [-20, 80],
  gravity: { x: 0, y: -1500 },
  life: [0.16, LIFE],
  startScale: [0.8, 1.4],
  endScale: 0.7,
  endOpacity: 160,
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
    last: { parts: { splinters: { sparks: SPLINTERS } } },
  };
  return prefab(() => {
    const { root, rootNode, spriteNode, animation } = actor('hit', parts, { play: { length: LIFE } });
    const turned = spriteNode.find('all/turned')!;
    const [plain, heavy] = turned.children;
    const isCut = kind === 'light' || kind === 'heavy';
    const glints = spriteNode.find('glints')!;
    const splinters = spriteNode.findDeep('splinters')!.need(Particles);
    root.add(HitSpark, { rootNode, spriteNode, turned, plain: plain!, heavy, glints, splinters, isCut });
    root.add(SpriteFramsAnimation, { animation });
    return root;
  });
}
