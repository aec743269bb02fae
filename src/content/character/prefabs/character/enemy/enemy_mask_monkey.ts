import { foe } from '../../../families/fighter';
import figure from '../../../figures/enemy_mask_monkey';

export default foe({ figure, scale: 0.6, height: 110, color: 0xee9345 });
