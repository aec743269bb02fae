import { foe } from '../../../families/fighter';
import figure from '../../../figures/boss_beast_chimpanzee';

export default foe({ figure, scale: 1, height: 280, color: 0xe8f2f8, radius: 60, motions: { deadAnim: 'death' } });
