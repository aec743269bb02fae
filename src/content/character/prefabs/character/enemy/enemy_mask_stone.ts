/*
 * Enemy prefab joining the stone figure to its size and colour.
 */
import { enemy } from '../../../families/fighter';
import figure from '../../../figures/enemy_mask_stone';

export default enemy({ figure, scale: 0.6, height: 135, color: 0x8fd05a });
