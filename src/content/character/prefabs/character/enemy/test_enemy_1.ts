import { foe } from '../../../families/fighter';
import figure from '../../../figures/test_enemy_1';

export default foe({ figure, scale: 0.6, height: 140 });
