/*
 * Boss prefab, 280 high, with `death` as its `deadAnim`.
 */
import { enemy } from '../../../families/fighter';
import figure from '../../../figures/boss_beast_chimpanzee';

export default enemy({ figure, scale: 1, height: 280, color: 0xe8f2f8, radius: 60, motions: { deadAnim: 'death' } });
