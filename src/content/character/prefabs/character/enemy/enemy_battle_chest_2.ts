/*
 * Chest built with `thing` and SOLID_MOTIONS, again replacing `deadAnim` with `break`.
 */
import { BattleBox } from '../../../../../fight/objects/BattleBox';
import { SOLID_MOTIONS, thing } from '../../../families/fighter';
import figure from '../../../figures/enemy_battle_chest_2';

export default thing({ figure, scale: 1, height: 115, motions: { ...SOLID_MOTIONS, deadAnim: 'break' } }, BattleBox);
