// Mine: bursts when an enemy comes near, or after some seconds.
import { TriggerUnit } from '../../../../fight/magic/TriggerUnit';
import { blast } from '../../families/blast';
import { SPARK } from '../../families/colors';
import { magicUnit } from '../../families/magicUnit';
import { glimmer, visible } from '../../families/tracks';

/**
 * The settings tell TriggerUnit which clip to play while waiting and which when it goes off, so
 * these names must match the clips here. The idle clip loops: the ball ends at the height where it
 * began, and the zap's jump from 260 back to 20 degrees happens while it is invisible. The burst
 * starts inactive, and only the bomb clip turns it on. That clip also has to put out what the idle
 * clip left showing: the zap at once, the shadow by 0.05, the ball by 0.08 and the halo by 0.3.
 */
export default magicUnit({
  type: TriggerUnit,
  settings: {
    idleAnim: 'skilleffect_lightball_idle',
    triggerAnim: 'skilleffect_lightball_bomb',
    triggerRange: 'circle|0|0|100',
  },
  clip: 'skilleffect_lightball_idle',
  length: 1,
  loops: true,
  parts: {
    shadow: { picture: 'light/dot', color: 0x2b1a2a, scaleX: 1.8, scaleY: 0.6, opacity: 70 },
    halo: { picture: 'light/glow', y: 46, color: SPARK[1], scale: 1, track: glimmer(130, 230, 1, 2) },
    ball: {
      y: 46,
      parts: { orb: { picture: 'thing/orb', scale: 0.9 } },
      track: {
        y: [
          [0, 0],
          [0.5, 10],
          [1, 0],
        ],
      },
    },
    zap: {
      picture: 'fx/zap',
      y: 50,
      color: SPARK[0],
      scale: 0.7,
      track: {
        angle: [
          [0, 20],
          [0.5, 140],
          [1, 260],
        ],
        opacity: visible(0.1, 0.3, 0.1),
      },
    },
    burst: { y: 10, active: false, parts: blast(SPARK, 1.15, 0, { chips: ['fx/star4', 'fx/zap'], smoke: false }) },
  },
  clips: {
    skilleffect_lightball_bomb: {
      length: 0.55,
      events: [
        [0.05, 'onAttack'],
        [0.05, 'playSound|skilleffect_lightball'],
      ],
      tracks: {
        shadow: {
          opacity: [
            [0, 70],
            [0.05, 0],
          ],
        },
        halo: {
          scale: [
            [0, 1],
            [0.06, 2],
            [0.3, 0],
          ],
        },
        ball: {
          scale: [
            [0, 1],
            [0.05, 1.5],
            [0.08, 0],
          ],
        },
        zap: { opacity: [[0, 0]] },
        burst: { active: [[0, true]] },
      },
    },
  },
});
