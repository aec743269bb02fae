// The cut-in of the hero's ultimate skill: a card with its name over her, and a backdrop behind her that hides the room.
import { SoundHelper } from '../../../boot/SoundHelper';
import { type Prefab, prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { backOut } from '../../../engine/tween';
import { Label } from '../../../engine/visuals/Label';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { UltEffect } from '../../../fight/skills/UltEffect';
import { UltEffectPanel } from '../../../fight/skills/UltEffectPanel';
import { ringOf } from './auras';
import { below, WHOLE } from './banner';
import type { Tones } from './colors';
import { build } from './parts';
import { flash, glimmer, seen, turn } from './tracks';

/** The battle stands still for as long as the card plays. */
const CARD = 0.7;
/** Its middle, above the ears of her hood. */
const ABOVE = 172;

export function ultCard([light, middle, deep]: Tones): Prefab {
  return prefab(() => {
    const root = new Node('UltEffect');
    const tracks = build(root, {
      glow: { picture: 'light/glow', y: ABOVE, color: middle, track: flash(3.6, 0.12, 0.4) },
      band: {
        y: ABOVE,
        angle: 5,
        parts: {
          edge: { picture: 'banner/band', scaleX: 0.62, color: light },
          face: { picture: 'banner/band', scaleX: 0.62, scaleY: 0.86, color: deep },
        },
        track: {
          scaleX: [
            [0, 0],
            [0.1, 1.15],
            [0.16, 1],
            [CARD - 0.14, 1],
            [CARD, 1.4],
          ],
          scaleY: [
            [0, 0.1],
            [0.1, 1.1],
            [0.16, 1],
            [CARD - 0.14, 1],
            [CARD, 0],
          ],
        },
      },
      name: {
        y: ABOVE,
        angle: 5,
        parts: { nameLabel: { text: { text: '', size: 68, color: 0xffffff, outline: [0x3a2a35, 7] } } },
        track: {
          scale: [
            [0, 3],
            [0.08, 3],
            [0.2, 0.92, backOut],
            [0.3, 1],
            [CARD - 0.14, 1.08],
            [CARD, 1.8],
          ],
          opacity: seen(0.08, CARD, 0.14),
        },
      },
      left: { picture: 'fx/star4', x: -190, y: ABOVE + 46, color: light, track: flash(1.3, 0.24, 0.34) },
      right: { picture: 'fx/star4', x: 196, y: ABOVE - 38, color: light, track: flash(1, 0.36, 0.34) },
      stars: {
        y: ABOVE,
        sparks: {
          of: ['fx/star4', 'light/dot'],
          at: 0.18,
          burst: 18,
          spread: { x: 170, y: 10 },
          speed: [160, 420],
          life: [0.3, 0.6],
          startScale: [0.25, 0.7],
          colors: [light, middle],
        },
      },
    });
    const events = [[0.08, 'playSound|skilleffect_radio_3']] as const;
    const animation = root.add(ClipPlayer, {
      bundle: 'battleScene',
      clips: { play: { length: CARD, events, tracks } },
    });
    root.add(SoundHelper);
    root.add(UltEffect, { animation, nameLabel: root.find('name/nameLabel')!.need(Label) });
    return root;
  });
}

export interface BackdropLook {
  clip: string;
  tones: Tones;
}

/** As large as the screen; the room moves it along with the camera. */
export function ultBackdrop({ clip, tones: [light, middle, deep] }: BackdropLook): Prefab {
  return prefab(() => {
    const root = new Node('UltEffectPanel');
    const spriteNode = root.attach(new Node('spriteNode'));
    const tracks = build(spriteNode, {
      dark: {
        fill: { color: deep, ...WHOLE },
        track: {
          opacity: [
            [0, 0],
            [0.1, 235],
          ],
        },
      },
      light: { picture: 'light/glow', y: -60, scaleX: 7, scaleY: 5, color: middle, track: glimmer(150, 220, 1.2, 3) },
      rays: {
        y: -60,
        parts: ringOf(9, 0, (angle) => ({ picture: 'light/beam', angle, scaleX: 3.4, scaleY: 5, color: middle })),
        track: {
          ...turn(24, 0, 1.2),
          scale: [
            [0, 1],
            [1.2, 1.08],
          ],
          opacity: [
            [0, 0],
            [0.12, 150],
          ],
        },
      },
      streaks: {
        x: -520,
        sparks: {
          of: ['fx/cut'],
          rate: 90,
          burst: 10,
          spread: { x: 100, y: 760 },
          speed: [1700, 2600],
          direction: 0,
          startAngle: 0,
          spin: 0,
          life: 0.7,
          startScale: [0.4, 1.4],
          endScale: 1.2,
          startOpacity: 200,
          endOpacity: 150,
          colors: [light, light],
        },
      },
    });
    const animation = root.add(ClipPlayer, {
      bundle: 'battleScene',
      clips: { [clip]: { length: 1.2, tracks: below('spriteNode', tracks) } },
    });
    root.add(UltEffectPanel, { animation, spriteNode, animationName: clip });
    return root;
  });
}
