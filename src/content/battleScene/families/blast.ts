// Explosion: a white flash first, then fire, smoke and debris.
import type { Tones } from './colors';
import type { Part, Parts } from './parts';
import { flash, spread, visible } from './tracks';

export interface BlastLook {
  /** Pictures of the debris. */
  chips?: readonly string[];
  /**
   * When false, the part stays but its burst is 0, so no puffs appear.
   */
  smoke?: boolean;
}

/** Lasts half a second from second `at`; at size 1 it is about 200 wide. */
export function blast(tones: Tones, size = 1, at = 0, { chips = ['fx/chip'], smoke = true }: BlastLook = {}): Parts {
  // The start time goes into each track and both bursts, so a later explosion is delayed as a
  // whole. The clip that plays it must last at least until at + 0.5, when the scorch mark ends.
  const [light, middle, deep] = tones;
  // Parts are listed from back to front. The three bursts become smaller, lighter and shorter
  // towards the front: 1.35 for 0.22 seconds, 1.05 for 0.2, 0.7 for 0.17.
  const parts: Record<string, Part> = {
    floor: {
      scaleY: 0.5,
      parts: {
        scorch: {
          picture: 'light/glow',
          color: 0x2b1a2a,
          track: { scale: [[at, 1.4]], opacity: visible(at, at + 0.5, 0.3, 130) },
        },
        wave: { picture: 'light/wave', color: light, track: spread(0.4, 1.5, at, 0.32) },
      },
    },
    glow: { picture: 'light/glow', y: 30, color: middle, track: flash(2, at, 0.34) },
    smoke: {
      y: 24,
      sparks: {
        of: ['fx/puff'],
        at,
        burst: smoke ? 8 : 0,
        spread: { x: 40, y: 16 },
        speed: [50, 190],
        direction: [10, 170],
        life: [0.3, 0.5],
        startScale: [0.4, 0.8],
        endScale: 1,
        startOpacity: 220,
        endOpacity: 0,
        colors: [middle, 0x8a7a90],
      },
    },
    outer: { picture: 'fx/burst', y: 36, color: deep, track: flash(1.35, at, 0.22) },
    middle: { picture: 'fx/burst', y: 36, angle: 14, color: middle, track: flash(1.05, at, 0.2) },
    core: { picture: 'fx/burst', y: 36, angle: 30, color: light, track: flash(0.7, at, 0.17) },
    chips: {
      y: 20,
      sparks: {
        of: chips,
        at,
        burst: 8,
        speed: [240, 480],
        direction: [30, 150],
        gravity: { x: 0, y: -1300 },
        life: [0.3, 0.5],
        startScale: [0.5, 1],
        endScale: 0.4,
        colors: [light, deep],
      },
    },
  };
  // One outer node scales everything together. Its key is fixed, so two explosions spread into the
  // same object would overwrite each other; each needs its own parent.
  return { blast: { scale: size, parts } };
}
