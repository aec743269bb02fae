import { foe } from '../../../families/fighter';
import figure from '../../../figures/boss_beast_boarking';

export default foe({ figure, scale: 1, height: 210, color: 0x8d5632, radius: 70, motions: { deadAnim: 'death' } });
