/*
 * Fixed chest run by BattleBox; `deadAnim` follows the spread so that `break` wins.
 */
import { BattleBox } from '../../../../../fight/objects/BattleBox';
import { FIXED_MOTIONS, fixedObject } from '../../../families/fighter';
import figure from '../../../figures/enemy_battle_chest_1';

export default fixedObject(
  { figure, scale: 1, height: 80, motions: { ...FIXED_MOTIONS, deadAnim: 'break' } },
  BattleBox,
);
