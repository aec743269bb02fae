// The double that a blessing calls up: the hero as a mirror of ice shows him.
import { figure } from '../../../engine/figure/FigureData';
import { hero } from '../rigs/hero';
import { twoLegged } from '../rigs/twoLegged';

export default figure({
  base: hero,
  pictures: 'summon',
  motions: { stand_up: twoLegged.motions!.stand! },
});
