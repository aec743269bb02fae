/*
 * Uses `fighter` directly, so it passes FOE_MOTIONS itself.
 */
import { FOE_MOTIONS, fighter } from '../../../families/fighter';
import figure from '../../../figures/enemy_mask_boxing';

export default fighter({ figure, scale: 0.6, height: 135, motions: FOE_MOTIONS });
