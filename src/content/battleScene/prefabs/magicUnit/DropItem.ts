// Loot of chests and enemies. The game sets the picture of the item.
import { dropItem } from '../../families/dropItem';

export default dropItem();
