/*
 * Enemy prefab for the boar, drawn at scale 0.7.
 */
import { enemy } from '../../../families/fighter';
import figure from '../../../figures/enemy_beast_boar';

export default enemy({ figure, scale: 0.7, height: 100 });
