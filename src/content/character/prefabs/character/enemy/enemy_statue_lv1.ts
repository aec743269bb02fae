/*
 * Fixed object run by the Enemy class, taking FIXED_MOTIONS without any override.
 */
import { Enemy } from '../../../../../fight/fighters/enemies/Enemy';
import { FIXED_MOTIONS, fixedObject } from '../../../families/fighter';
import figure from '../../../figures/enemy_statue_lv1';

export default fixedObject({ figure, scale: 1, height: 130, motions: FIXED_MOTIONS }, Enemy);
