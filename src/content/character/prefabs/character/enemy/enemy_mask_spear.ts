/*
 * Enemy prefab joining the spear figure to its size and colour.
 */
import { enemy } from '../../../families/fighter';
import figure from '../../../figures/enemy_mask_spear';

export default enemy({ figure, scale: 0.6, height: 140, color: 0x35b3a4 });
