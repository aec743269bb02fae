// The hero's double, summoned by an upgrade: a mirror image of ice.
import { figure } from '../../../engine/figure/FigureData';
import { hero } from '../rigs/hero';

export default figure({
  base: hero,
  pictures: 'summon',
  motions: { stand_up: hero.motions!.stand! },
});
