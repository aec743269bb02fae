import { FOE_MOTIONS, fighter } from '../../../families/fighter';
import figure from '../../../figures/enemy_beast_boar';

export default fighter({ figure, scale: 0.7, height: 100, motions: FOE_MOTIONS });
