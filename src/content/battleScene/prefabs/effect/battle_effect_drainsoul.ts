// Small ghosts that fly into the body.
import { drain } from '../../families/auras';
import { NIGHT } from '../../families/colors';

export default drain(NIGHT, 'fx/ghost', 0.42);
