/*
 * Fixed object run by Prisoner, with its own idle, hit and dead motions in place of a shared set.
 */
import { Prisoner } from '../../../../../fight/objects/Prisoner';
import { fixedObject } from '../../../families/fighter';
import figure from '../../../figures/enemy_battle_cage_1';

export default fixedObject(
  {
    figure,
    scale: 0.5,
    height: 150,
    motions: { idleAnim: 'prison_on', hitAnim: 'prison_hit', deadAnim: 'prison_out' },
  },
  Prisoner,
);
