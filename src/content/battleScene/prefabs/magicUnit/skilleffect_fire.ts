// Burns until its time is over; attacks by its own timer.
import { FireUnit } from '../../../../fight/magic/FireUnit';
import { FIRE } from '../../families/colors';
import { flames, magicUnit } from '../../families/magicUnit';

/**
 * The settings name the clips, so a renamed clip must change there too. The empty track replaces
 * any track that flames brings, which keeps the loop steady; the end clip shrinks and fades the
 * outer fire part instead.
 */
export default magicUnit({
  type: FireUnit,
  settings: { effectAnim: 'skilleffect_fire', outAnim: 'skilleffect_fire_end' },
  clip: 'skilleffect_fire',
  length: 0.7,
  loops: true,
  parts: { fire: { parts: { flames: { ...flames(FIRE, 1, 0, 0.7), track: {} } } } },
  clips: {
    skilleffect_fire_end: {
      length: 0.35,
      tracks: {
        fire: {
          scaleY: [
            [0, 1],
            [0.35, 0],
          ],
          opacity: [
            [0.1, 255],
            [0.35, 0],
          ],
        },
      },
    },
  },
});
