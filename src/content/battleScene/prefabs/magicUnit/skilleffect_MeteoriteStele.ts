// Glowing slab of stone that falls, sets the ground on fire, and bursts.
import { blast } from '../../families/blast';
import { EARTH, FIRE } from '../../families/colors';
import { magicUnit, shadow } from '../../families/magicUnit';
import { fall, spread, visible } from '../../families/tracks';

/**
 * The fall starts at 0.25 and takes 0.25, so the slab lands at 0.5 with the first attack and the
 * earth blast, then rocks until 0.68. It swells from 0.9 and vanishes at 1.21, just after the fire
 * burst at 1.2 has begun to cover it. The earth blast is spread among the parts, but the fire
 * blast sits under its own part: two spreads of the same helper would overwrite each other's
 * names.
 */
export default magicUnit({
  clip: 'newAnimation',
  length: 1.7,
  events: [
    [0.5, 'onAttack'],
    [0.5, 'playSound|boss_zadi'],
    [0.65, 'onAttack'],
    [1.2, 'onAttack'],
    [1.2, 'playSound|enemy_cycle_bomb'],
  ],
  parts: {
    shadow: shadow(2, 0.5),
    trail: {
      picture: 'light/tail',
      angle: -90,
      y: 120,
      color: FIRE[1],
      scaleX: 2,
      scaleY: 2.6,
      track: { ...fall(1100, 0.25, 0.25), opacity: visible(0.25, 0.5, 0.02, 190) },
    },
    ...blast(EARTH, 1.3, 0.5),
    stele: {
      picture: 'thing/stele',
      track: {
        ...fall(1100, 0.25, 0.25),
        angle: [
          [0.5, 0],
          [0.54, 4],
          [0.6, -3],
          [0.68, 0],
        ],
        scale: [
          [0.9, 1],
          [1.18, 1.12],
          [1.2, 1.2],
        ],
        opacity: visible(0.25, 1.21, 0.01),
      },
    },
    heat: {
      picture: 'light/glow',
      y: 120,
      color: FIRE[1],
      track: {
        scale: [
          [0.5, 1],
          [1.2, 2.6],
        ],
        opacity: [
          [0, 0],
          [0.5, 0],
          [1.15, 230],
          [1.25, 0],
        ],
      },
    },
    burst: { parts: blast(FIRE, 2.1, 1.2) },
    wide: {
      scaleY: 0.5,
      parts: { wave: { picture: 'light/wave', color: FIRE[0], track: spread(0.8, 3.3, 1.2, 0.4) } },
    },
  },
});
