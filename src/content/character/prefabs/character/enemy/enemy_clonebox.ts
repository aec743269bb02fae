/*
 * Fixed object that is still run by the Enemy class, with the shared fixed motions.
 */
import { Enemy } from '../../../../../fight/fighters/enemies/Enemy';
import { FIXED_MOTIONS, fixedObject } from '../../../families/fighter';
import figure from '../../../figures/enemy_clonebox';

export default fixedObject({ figure, scale: 1, height: 95, motions: FIXED_MOTIONS }, Enemy);
