/*
 * Boss prefab that maps `deadAnim` to the motion `death`.
 */
import { enemy } from '../../../families/fighter';
import figure from '../../../figures/boss_beast_boarking';

export default enemy({ figure, scale: 1, height: 210, color: 0x8d5632, radius: 70, motions: { deadAnim: 'death' } });
