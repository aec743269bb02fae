/*
 * Strikes once with a lightning bolt that flickers for a quarter of a second over a blast of
 * sparks.
 */
import { blast } from '../../families/blast';
import { SPARK } from '../../families/colors';
import { magicUnit } from '../../families/magicUnit';
import { visible } from '../../families/tracks';

/**
 * Two stacked pictures make the bolt, each with a narrower core in the other colour. The scaleX
 * keys pass from 1 to -1.2 between 0.26 and 0.3, which mirrors the bolt and makes it flicker.
 */
export default magicUnit({
  length: 0.65,
  events: [
    [0.2, 'onAttack'],
    [0.2, 'playSound|skilleffect_lighting'],
  ],
  parts: {
    bolt: {
      parts: {
        far: { picture: 'fx/bolt', y: 290, scaleX: -1, color: SPARK[1] },
        near: { picture: 'fx/bolt', scaleX: 1.3, color: SPARK[1] },
        farCore: { picture: 'fx/bolt', y: 290, scaleX: -0.6, color: SPARK[0] },
        core: { picture: 'fx/bolt', scaleX: 0.75, color: SPARK[0] },
      },
      track: {
        scaleX: [
          [0.2, 1.5],
          [0.26, 1],
          [0.3, -1.2],
          [0.36, -0.8],
          [0.45, 0],
        ],
        opacity: visible(0.2, 0.45, 0.08),
      },
    },
    ...blast(SPARK, 0.95, 0.2, { chips: ['fx/star4', 'fx/zap'], smoke: false }),
  },
});
