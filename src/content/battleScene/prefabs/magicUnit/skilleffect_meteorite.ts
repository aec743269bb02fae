/*
 * Drops a meteor at a slant, which attacks on impact and then leaves a fire.
 */
import { blast } from '../../families/blast';
import { FIRE } from '../../families/colors';
import { magicUnit, shadow } from '../../families/magicUnit';
import { fall, turn, visible } from '../../families/tracks';

/**
 * The path starts 900 up and 360 to the left, a slope of about 68 degrees, hence the trail's
 * angle. Impact is at 0.15 + 0.3 = 0.45.
 */
export default magicUnit({
  length: 1,
  events: [
    [0.45, 'onAttack'],
    [0.5, 'onAttackEffect|summon_skilleffect_fire'],
  ],
  parts: {
    shadow: shadow(1.4, 0.45),
    trail: {
      picture: 'light/tail',
      angle: -68,
      color: FIRE[1],
      scaleX: 1.7,
      scaleY: 2.6,
      track: { ...fall(900, 0.15, 0.3, -360), opacity: visible(0.15, 0.45, 0.02, 230) },
    },
    rock: {
      picture: 'thing/meteor',
      track: { ...fall(900, 0.15, 0.3, -360), ...turn(-400, 0.15, 0.3), opacity: visible(0.15, 0.45, 0.01) },
    },
    ...blast(FIRE, 1.15, 0.45),
  },
});
