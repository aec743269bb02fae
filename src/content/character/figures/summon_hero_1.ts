// The double that a blessing calls up: the hero as a mirror of ice shows her.
import { figure } from '../../../engine/figure/FigureData';
import { hero } from '../rigs/hero';

export default figure({
  base: hero,
  pictures: 'summon',
  motions: { stand_up: hero.motions!.stand! },
});
