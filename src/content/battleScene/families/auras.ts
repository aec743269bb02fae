// Effects around a body: shields, auras and power-ups. Drawn for bodies about 150 high; the game scales them.
import type { Prefab } from '../../../engine/bundles';
import type { ClipTrack } from '../../../engine/clip';
import type { Tones } from './colors';
import { effect } from './effect';
import type { Part, Parts } from './parts';
import { flash, glimmer, pulse, spread, turn, visible } from './tracks';

/**
 * Turns a few colours and sizes into prefabs by describing parts and handing them to effect. A
 * part is a picture, a text, a source of sparks or a group of further parts, and most of them move
 * by a track from the helpers. Times in tracks are seconds from the start of the clip, so a
 * changed delay or duration has to be weighed against the `length` of the same effect. Shields and
 * auras loop, while the others play once.
 */
const CHEST = 76;

/** Places `count` parts evenly on a circle. */
export function ringOf(count: number, radius: number, make: (angle: number, i: number) => Part): Parts {
  // `make` is spread last, so a part may replace its place on the circle. For a count of 4 and a
  // radius of 10 the parts stand at 10, 0, then 0, 10, then -10, 0 and 0, -10. A count of 0 gives
  // no parts.
  const parts: Record<string, Part> = {};
  for (let i = 0; i < count; i++) {
    const angle = (i * 360) / count;
    const radians = (angle * Math.PI) / 180;
    parts[`part${i}`] = { x: Math.cos(radians) * radius, y: Math.sin(radians) * radius, ...make(angle, i) };
  }
  return parts;
}

export function shield([light, middle]: Tones): Prefab {
  // All tracks get the same 1.2 as the loop, so change them together. The star sits off centre in
  // a group that turns around the chest, which carries it along a circle of radius 91 or so
  // instead of spinning it on the spot.
  return effect({
    length: 1.2,
    loops: true,
    parts: {
      glow: { picture: 'light/glow', y: CHEST, scale: 1.6, color: middle, track: glimmer(70, 130, 1.2) },
      bubble: { picture: 'light/bubble', y: CHEST, color: light, track: pulse(0.96, 1.02, 1.2) },
      shine: {
        y: CHEST,
        parts: { star: { picture: 'fx/star4', x: 84, y: 34, scale: 0.5, track: glimmer(0, 255, 1.2, 2) } },
        track: turn(40, 0, 1.2),
      },
    },
  });
}

export interface AuraLook {
  tones: Tones;
  /** Scale of the light behind the body. */
  glow: number;
  /**
   * Pictures for the sparks. Without them there are no sparks, and `rate` has no effect.
   */
  rising?: readonly string[];
  rate?: number;
  /** Small flashes of lightning. */
  zaps?: Tones;
  /** Only around the feet. */
  low?: boolean;
}

export function aura({ tones: [light, middle, deep], glow, rising, rate = 10, zaps, low }: AuraLook): Prefab {
  // `low` moves the light from 76 down to 40, starts the sparks nearer the ground with less
  // spread, and halves the height of the lightning.
  const middleY = low ? 40 : CHEST;
  const parts: Record<string, Part> = {
    back: { picture: 'light/glow', y: middleY, scale: glow, color: middle, track: glimmer(110, 200, 0.8) },
  };
  if (rising) {
    parts.rising = {
      y: low ? 12 : 34,
      sparks: {
        of: rising,
        rate,
        spread: { x: 46, y: low ? 8 : 26 },
        speed: [70, 150],
        direction: 90,
        life: [0.4, 0.7],
        startScale: [0.35, 0.6],
        startAngle: [-10, 10],
        spin: 0,
        startOpacity: 230,
        colors: [light, deep],
      },
    };
  }
  if (zaps) {
    // x, y and angle of each flash, in the order in which they light up.
    const jumps = [
      [-44, 110, 40],
      [42, 60, -60],
      [-30, 26, 10],
      [36, 130, 80],
    ] as const;
    jumps.forEach(([x, y, angle], i) => {
      // The flashes start at 0, 0.2, 0.4 and 0.6 and last 0.12 s, so the final one is over at
      // 0.72, inside the loop of 0.8. A fifth would start only at its end. The two zap colours
      // alternate.
      const at = i * 0.2;
      parts[`zap${i}`] = {
        picture: 'fx/zap',
        x,
        y: low ? y / 2 : y,
        angle,
        color: zaps[i % 2],
        track: {
          scale: [
            [0, 0.6],
            [at, 0.6],
            [at + 0.1, 0.8],
          ],
          opacity: visible(at, at + 0.12, 0.04),
        },
      };
    });
  }
  return effect({ length: 0.8, loops: true, parts });
}

/** Flash and rising arrows, with the name of the raised stat above the head. */
export function powerUp([light, middle]: Tones): Prefab {
  // The label sets the length, since it rises and fades until 0.9. The last arrow starts at 0.14
  // and is done by 0.64.
  return effect({
    length: 0.9,
    parts: {
      beam: {
        picture: 'light/beam',
        color: light,
        y: -4,
        scaleX: 2.8,
        track: {
          scaleY: [
            [0, 0.3],
            [0.07, 1.25],
            [0.5, 0.9],
          ],
          opacity: visible(0, 0.5, 0.36, 220),
        },
      },
      floor: {
        scaleY: 0.4,
        parts: { ring: { picture: 'light/wave', color: middle, track: spread(0.3, 1.05, 0, 0.4) } },
      },
      left: { picture: 'fx/arrow', x: -46, y: 26, color: middle, track: lift(90, 0.5, 0.06) },
      right: { picture: 'fx/arrow', x: 46, y: 14, color: middle, track: lift(100, 0.5, 0.14) },
      arrow: { picture: 'fx/arrow', y: 40, color: light, track: lift(110, 0.85, 0) },
      label: {
        y: 236,
        text: { text: '', size: 34, color: light },
        track: {
          scale: [
            [0, 0.4],
            [0.08, 1.2],
            [0.15, 1],
          ],
          y: [
            [0, 0],
            [0.9, 26],
          ],
          opacity: visible(0, 0.9, 0.2),
        },
      },
    },
  });
}

/**
 * Track of one arrow, 0.5 s long from its delay: it pops up quickly, then shrinks while it rises.
 * With size 0.5 and from 0.06 the scale goes from 0.25 to 0.575 at 0.12 and to 0.4 at 0.56.
 */
function lift(height: number, size: number, from: number): ClipTrack {
  return {
    y: [
      [from, 0],
      [from + 0.5, height],
    ],
    scale: [
      [from, size * 0.5],
      [from + 0.06, size * 1.15],
      [from + 0.5, size * 0.8],
    ],
    opacity: visible(from, from + 0.5, 0.25),
  };
}

/** Life steal: pictures that fly into the body from all sides. */
export function drain([light, middle]: Tones, picture: string, size: number): Prefab {
  // The radius is 0 because the tracks do the moving; ringOf only supplies evenly spaced angles.
  // Turned by 20 degrees, the six pictures come from distances of 120, 144 and 168 in turn. Each
  // starts 0.05 s after the one before and needs 0.28 s, so they arrive between 0.28 and 0.53.
  const incoming = ringOf(6, 0, (angle, i) => {
    const radians = ((angle + 20) * Math.PI) / 180;
    const far = 120 + (i % 3) * 24;
    const from = i * 0.05;
    return {
      picture,
      color: i % 2 ? light : middle,
      track: {
        x: [
          [0, Math.cos(radians) * far],
          [from, Math.cos(radians) * far],
          [from + 0.28, 0],
        ],
        y: [
          [0, Math.sin(radians) * far],
          [from, Math.sin(radians) * far],
          [from + 0.28, 0],
        ],
        scale: [
          [from, size],
          [from + 0.28, size * 0.3],
        ],
        opacity: visible(from, from + 0.28, 0.05),
      },
    };
  });
  // The 0.28 given to the flash is the moment when the first picture arrives. Keep the two equal
  // if the flight time changes.
  return effect({
    length: 0.75,
    parts: {
      incoming: { y: CHEST, parts: incoming },
      glow: { picture: 'light/glow', y: CHEST, color: middle, track: flash(1.7, 0.28, 0.45) },
      ring: { picture: 'fx/ring', y: CHEST, color: light, track: spread(0.5, 1.15, 0.3, 0.35, 200) },
    },
  });
}

/** Symbols that light up on the ground. */
export function circle([light, middle]: Tones): Prefab {
  // The flattening belongs to the parent and the turning to the rune inside it. With both on one
  // node, the squashed shape itself would turn and no longer seem to lie on the ground.
  return effect({
    length: 1.1,
    parts: {
      floor: {
        scaleY: 0.5,
        parts: {
          light: { picture: 'light/glow', color: middle, track: spread(1, 2.4, 0, 1, 220) },
          rune: {
            picture: 'fx/rune',
            color: light,
            track: {
              ...turn(120, 0, 1.1),
              scale: [
                [0, 0.3],
                [0.1, 1.12],
                [0.18, 1],
                [0.95, 1],
                [1.1, 1.2],
              ],
              opacity: visible(0, 1.1, 0.3),
            },
          },
        },
      },
      rising: {
        sparks: {
          of: ['fx/star4', 'light/dot'],
          burst: 6,
          rate: 14,
          duration: 0.6,
          spread: { x: 110, y: 46 },
          speed: [80, 180],
          direction: 90,
          life: [0.3, 0.6],
          startScale: [0.2, 0.5],
          colors: [light, middle],
        },
      },
    },
  });
}

/** One of the speed lines behind a runner. */
export function streak(from: number): ClipTrack {
  // Holds x at 20 until `from`, then covers 80 in 0.14 s. With from 0.1 the line reaches -60 at
  // 0.24, so the effect that uses it has to last at least that long.
  return {
    x: [
      [0, 20],
      [from, 20],
      [from + 0.14, -60],
    ],
    opacity: visible(from, from + 0.14, 0.1, 220),
  };
}
