// Cut-in of an ultimate skill: a sword cuts a window into the screen, and the hero looks out. Meanwhile the room gets
// dark, and a beam of light falls on the hero.
import { SoundHelper } from '../../../boot/SoundHelper';
import { type Prefab, prefab } from '../../../engine/bundles';
import type { ClipTrack } from '../../../engine/clip';
import { Node } from '../../../engine/node';
import { backOut, easeOut, quadIn } from '../../../engine/tween';
import { Label } from '../../../engine/visuals/Label';
import { RectMask } from '../../../engine/visuals/RectMask';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { UltEffect } from '../../../fight/skills/UltEffect';
import { UltEffectPanel } from '../../../fight/skills/UltEffectPanel';
import { FULL_SCREEN } from './banner';
import { ANNOUNCE, LazySprite, loadLazyPictures } from './lazyPictures';
import { build } from './parts';
import { OUTLINES, type Ribbon, ribbonText } from './ribbon';

/** Seconds of the cut-in, during which the battle is paused. */
const CARD = 0.7;

interface Look {
  ribbon: Ribbon;
  light: number;
  /** Figure on the ribbon, and its position. */
  folk: string;
  x?: number;
  y?: number;
  angle?: number;
}

/** By skill id. The folder of that name in `layers` has the pictures of window and hero. */
const LOOKS: Record<string, Look> = {
  hero_ultskill_a1: { ribbon: 'red', light: 0xffb3a1, folk: 'demon' },
  hero_ultskill_a2: { ribbon: 'sky', light: 0xc6f1fb, folk: 'dizzy', angle: -24 },
  hero_ultskill_a3: { ribbon: 'gold', light: 0xfff0b0, folk: 'push', x: 236, y: -66 },
  hero_ultskill_a4: { ribbon: 'night', light: 0xdccbf7, folk: 'hide' },
};

export const ultCard = (): Prefab =>
  prefab(() => {
    const root = new Node('UltEffect');
    const card = root.attach(new Node('card'));
    card.angle = 6;
    const tracks = build(card, {
      turned: {
        parts: {
          cut: { picture: 'fx/cut', scaleX: 3.4, scaleY: 0.5 },
          window: { lazyPicture: 'window', track: { scaleY: OPENS } },
          // The hero's picture ends at the edge of the window, where she disappears when she drops.
          view: { y: -122, parts: { hero: { lazyPicture: 'hero', y: 122, track: LOOKS_OUT } }, track: { y: WIDENS } },
        },
      },
      beside: {
        parts: {
          folk: { lazyPicture: 'folk/dizzy', scale: 1.25, track: HOPS_UP },
          ribbon: {
            x: 112,
            y: -122,
            parts: {
              // Scales from its left end.
              unrolls: {
                x: -242,
                parts: {
                  band: { lazyPicture: 'ribbon/sky', x: 242, scaleX: 0.8, scaleY: 0.86 },
                  nameLabel: { x: 242, y: 10, text: ribbonText('sky', '', 78, 7) },
                },
                track: {
                  scaleX: [
                    [0, 0],
                    [0.12, 0, easeOut(2)],
                    [0.2, 1],
                    [0.56, 1, quadIn],
                    [0.64, 0],
                  ],
                },
              },
            },
          },
        },
      },
    });
    const view = card.findDeep('view')!;
    Object.assign(view, { width: 1600, height: 800, anchorY: 0 });
    view.add(RectMask);
    const animation = card.add(ClipPlayer, {
      clips: { play: { length: CARD, events: [[0.08, 'playSound|skilleffect_radio_3']], tracks } },
    });
    card.add(SoundHelper);
    const at = (name: string) => card.findDeep(name)!;
    const nameLabel = at('nameLabel').need(Label);
    const wear = (ultId: string): void => {
      const { ribbon, folk, x = 268, y = -64, angle = -6 } = LOOKS[ultId]!;
      at('band').need(LazySprite).pictureName = `ribbon/${ribbon}`;
      at('folk').need(LazySprite).pictureName = `folk/${folk}`;
      Object.assign(at('folk'), { x, y, angle });
      nameLabel.outline = { ...nameLabel.outline!, color: OUTLINES[ribbon] };
      loadLazyPictures(card, ANNOUNCE, ultId);
    };
    root.add(UltEffect, { animation, nameLabel, card, turned: at('turned'), beside: at('beside'), setPictures: wear });
    return root;
  });

/** Starts and ends as a thin cut. */
const OPENS: ClipTrack['scaleY'] = [
  [0, 0],
  [0.03, 0],
  [0.08, 1.05],
  [0.1, 1],
  [0.6, 1],
  [0.64, 0.42],
  [CARD - 0.02, 0],
];

/** Lower edge of the window while it opens. */
const WIDENS: ClipTrack['y'] = [
  [0, 122],
  [0.03, 122],
  [0.08, 0],
];

const LOOKS_OUT: ClipTrack = {
  x: [
    [0, -90],
    [0.03, -90, easeOut(2)],
    [0.1, 0],
    [0.56, 10],
  ],
  y: [
    [0, -420],
    [0.03, -260],
    [0.08, 0],
    [0.56, 0, quadIn],
    [0.64, -420],
  ],
};

const HOPS_UP: ClipTrack = {
  y: [
    [0, -30],
    [0.2, -30, backOut],
    [0.3, 0],
    [0.56, 0, quadIn],
    [0.62, -30],
  ],
  opacity: [
    [0, 0],
    [0.2, 0],
    [0.22, 255],
    [0.59, 255],
    [0.62, 0],
  ],
};

/** Dark background of the whole screen, with a light in the colour of the skill. */
export const ultBackdrop = (clip: string): Prefab =>
  prefab(() => {
    const root = new Node('UltEffectPanel');
    const tracks = build(root, {
      spriteNode: {
        parts: { dark: { fill: { color: 0x14243a, ...FULL_SCREEN }, opacity: 148 } },
        track: { opacity: FADES },
      },
      light: {
        parts: {
          beam: { picture: 'light/spot', color: 0xfff7e4, scaleX: 3 },
          pool: { picture: 'light/glow', scaleX: 5.4, scaleY: 1.65, opacity: 220 },
          halo: {
            picture: 'light/halo',
            color: 0xfff7e4,
            track: {
              scale: [
                [0, 1.3],
                [0.1, 1],
              ],
            },
          },
        },
        track: { opacity: FADES },
      },
    });
    const animation = root.add(ClipPlayer, { clips: { [clip]: { length: CARD, tracks } } });
    const at = (path: string) => root.find(path)!;
    root.add(UltEffectPanel, {
      animation,
      spriteNode: at('spriteNode'),
      animationName: clip,
      light: at('light'),
      beam: at('light/beam'),
      pool: at('light/pool'),
      colorOf: (ultId) => LOOKS[ultId]?.light ?? 0xffffff,
    });
    return root;
  });

const FADES: ClipTrack['opacity'] = [
  [0, 90],
  [0.1, 255],
  [0.63, 255],
  [CARD, 80],
];
