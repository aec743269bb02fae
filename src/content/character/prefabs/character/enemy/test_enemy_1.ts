/*
 * Enemy prefab for the dummy, with no colour given.
 */
import { enemy } from '../../../families/fighter';
import figure from '../../../figures/test_enemy_1';

export default enemy({ figure, scale: 0.6, height: 140 });
