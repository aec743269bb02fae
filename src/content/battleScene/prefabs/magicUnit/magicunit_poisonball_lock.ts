import { POISON } from '../../families/colors';
import { bow, magicUnit, shadow, splash } from '../../families/magicUnit';

export default magicUnit({
  length: 1.05,
  events: [
    [0, 'moveToTarget|0|0|600'],
    [0.6, 'onAttack'],
    [0.6, 'onAttackEffect|summon_magicunit_poisonmire'],
    [0.6, 'playSound|hit_blood_1'],
  ],
  parts: {
    shadow: shadow(0.9, 0.6),
    ball: { picture: 'thing/poison', track: bow(90, 230, 0.6) },
    splash: splash(POISON, 0.95, 0.6),
  },
});
