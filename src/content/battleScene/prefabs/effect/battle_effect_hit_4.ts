import { GOLD } from '../../families/colors';
import { hit } from '../../families/hit';

export default hit({ kind: 'thud', tones: GOLD });
