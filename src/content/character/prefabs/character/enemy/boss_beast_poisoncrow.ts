/*
 * Boss prefab whose `deadAnim` is `dead`, not `death`.
 */
import { enemy } from '../../../families/fighter';
import figure from '../../../figures/boss_beast_poisoncrow';

export default enemy({ figure, scale: 1, height: 280, color: 0x9e89cc, radius: 50, motions: { deadAnim: 'dead' } });
