import { foe } from '../../../families/fighter';
import figure from '../../../figures/boss_beast_poisoncrow';

export default foe({ figure, scale: 1, height: 280, color: 0x9e89cc, radius: 50, motions: { deadAnim: 'dead' } });
