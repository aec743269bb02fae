// Small ghosts rush into the body, which lights up.
import { drain } from '../../families/auras';
import { NIGHT } from '../../families/colors';

export default drain(NIGHT, 'fx/ghost', 0.42);
