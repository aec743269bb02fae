/*
 * Enemy prefab joining the slime figure to its size and colour.
 */
import { enemy } from '../../../families/fighter';
import figure from '../../../figures/enemy_slime_tentacle';

export default enemy({ figure, scale: 0.6, height: 85, color: 0xf07bb4 });
