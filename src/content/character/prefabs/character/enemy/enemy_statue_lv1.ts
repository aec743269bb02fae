import { Enemy } from '../../../../../fight/fighters/enemies/Enemy';
import { SOLID_MOTIONS, thing } from '../../../families/fighter';
import figure from '../../../figures/enemy_statue_lv1';

export default thing({ figure, scale: 1, height: 130, motions: SOLID_MOTIONS }, Enemy);
