/*
 * Enemy prefab joining the monkey figure to its size and colour.
 */
import { enemy } from '../../../families/fighter';
import figure from '../../../figures/enemy_mask_monkey';

export default enemy({ figure, scale: 0.6, height: 110, color: 0xee9345 });
