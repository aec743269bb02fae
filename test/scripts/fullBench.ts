// Frame costs of the crafting bench with every kind of item.
import { lookInto } from './fullBag';

export default lookInto('ItemSynthesisPanel');
