import { Enemy } from '../../../../../fight/fighters/enemies/Enemy';
import { SOLID_MOTIONS, thing } from '../../../families/fighter';
import figure from '../../../figures/enemy_clonebox';

export default thing({ figure, scale: 1, height: 95, motions: SOLID_MOTIONS }, Enemy);
