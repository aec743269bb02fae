// The same things at the bench, which lists them all.
import { lookInto } from './fullBag';

export default lookInto('ItemSynthesisPanel');
