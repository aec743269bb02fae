import { Hero } from '../../../../../character/hero/Hero';
import { fighter } from '../../../families/fighter';
import figure from '../../../figures/test_hero_1';

export default fighter({
  figure,
  scale: 0.7,
  height: 165,
  type: Hero,
  motions: {
    runAnim: 'walk',
    hitAnim: 'hit',
    standUpAnim: 'stand',
    gFloatAnim: 'float',
    fFloatAnim: 'float',
    pursueAnim: 'slide',
  },
});
