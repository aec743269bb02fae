// What falls out of chests and foes. The game puts in the picture of the item.
import { dropItem } from '../../families/dropItem';

export default dropItem();
