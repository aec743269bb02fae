import { BattleBox } from '../../../../../fight/objects/BattleBox';
import { SOLID_MOTIONS, thing } from '../../../families/fighter';
import figure from '../../../figures/enemy_battle_chest_1';

export default thing({ figure, scale: 1, height: 80, motions: { ...SOLID_MOTIONS, deadAnim: 'break' } }, BattleBox);
