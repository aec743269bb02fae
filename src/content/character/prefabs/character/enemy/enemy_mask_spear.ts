import { foe } from '../../../families/fighter';
import figure from '../../../figures/enemy_mask_spear';

export default foe({ figure, scale: 0.6, height: 140, color: 0x35b3a4 });
