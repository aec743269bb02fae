// Spark where a hit lands. `HitSpark` selects its parts and turns it.
import { type Prefab, prefab } from '../../../engine/bundles';
import { Particles } from '../../../engine/visuals/Particles';
import { HitSpark } from '../../../fight/effects/HitSpark';
import { SpriteFramsAnimation } from '../../../fight/fighters/body/SpriteFramsAnimation';
import { actor } from './actor';
import type { Tones } from './colors';
import type { Part } from './parts';

const LIFE = 0.22;
/** Second at which it begins to fade. */
const FADE_START = 0.06;

/** Stars that fly away from the attacker. They disappear before the next hit. */
const STARS = {
  of: ['fx/star4'],
  burst: 6,
  spread: { x: 12, y: 20 },
  speed: [600, 1300],
  direction: [-50, 50],
  life: [0.12, 0.2],
  startScale: [0.4, 0.8],
  colors: [0xffffff, 0xffd860],
} as const;

/** Splinters of a killed enemy, in the colour of its mask, fur or feathers. */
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
  /** `light`: normal cut; `heavy`: strong cut; `stab`: spear or arrow; `thud`: fist. */
  kind: 'light' | 'heavy' | 'stab' | 'thud';
  tones?: Tones;
}

export function hit({ kind, tones }: HitLook): Prefab {
  const picture = (name: HitLook['kind']): Part => ({ picture: `crowd/${name}`, ...(tones && { color: tones[1] }) });
  const pictures: Record<string, Part> = { plain: picture(kind) };
  if (kind === 'light') pictures.heavy = picture('heavy');
  const track = {
    scale: [
      [0, 0.74],
      [FADE_START, 0.9],
      [LIFE, 1],
    ],
    opacity: [
      [0, 255],
      [FADE_START, 255],
      [LIFE, 0],
    ],
  } as const;
  // Particles have a parent of their own: the clip sets `active` of the particles, and `HitSpark` that of the parent.
  const parts = {
    all: { track, parts: { turned: { parts: pictures } } },
    glints: { parts: { sparks: { sparks: STARS } } },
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
