/*
 * Breakable barrel with chips in two fire colours, and a name for each of its three states.
 */
import { breakable } from '../../families/barrier';
import { FIRE } from '../../families/colors';

export default breakable({
  picture: 'barrier/barrel',
  width: 80,
  chips: [FIRE[0], FIRE[2]],
  init: 'Barrier_oilbarrel_init',
  hit: 'Barrier_oilbarrel_hit',
  broken: 'Barrier_oilbarrel_break',
});
