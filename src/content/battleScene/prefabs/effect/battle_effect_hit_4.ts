import { GOLD } from '../../families/colors';
import { hit } from '../../families/hit';

// Foes strike the hero with it, often one after the other: she stays in sight behind it.
export default hit({ kind: 'thud', tones: GOLD, size: 0.75 });
