/*
 * Describes a girl on the `moss` rig with a bow, a tear and a crying motion. The running motion
 * comes from `twoLegged`, with sprout movement merged in.
 */
import { figure } from '../../../engine/figure/FigureData';
import { mergeKeys, shadow } from '../rigs/common';
import { moss } from '../rigs/moss';
import { twoLegged } from '../rigs/twoLegged';

const { run } = twoLegged.motions!;

/**
 * The crying motion starts and ends in the same pose, so a repeat does not jump. The tear falls
 * from -6 to -36 and fades out by 0.9, so its return to the top is not seen.
 */
export default figure({
  base: moss,
  bones: { bow: ['head', 30, 44, -24], tear: ['head', 27, 10] },
  slots: [
    shadow,
    'arm-far',
    'foot-far',
    'foot-near',
    { name: 'torso', picture: 'dress' },
    'arm-near',
    'head',
    'face',
    'sprout',
    'bow',
    { name: 'tear', hidden: true },
  ],
  motions: {
    npc_girl_cry: {
      length: 0.9,
      plays: 0,
      keys: {
        0: { torso: -8, head: -6, 'arm-near': 160, 'arm-far': 70, sprout: -20 },
        0.2: { torso: { angle: -8, y: 3 }, head: -10, tear: { y: -6 } },
        0.45: { torso: -8, head: -6, 'arm-near': 150, 'arm-far': 78, sprout: -12 },
        0.65: { torso: { angle: -8, y: 3 }, head: -10 },
        0.9: { torso: -8, head: -6, 'arm-near': 160, 'arm-far': 70, sprout: -20, tear: { y: -36 } },
      },
      slots: {
        face: [[0, 'face-cry']],
        tear: [
          [0, 0],
          [0.1, 1],
          [0.7, 1],
          [0.9, 0],
        ],
      },
    },
    run: { ...run!, keys: mergeKeys(run!.keys!, { 0.1: { sprout: 24 }, 0.3: { sprout: 10 } }) },
  },
});
