import { room } from '../../families/room';
import { ice, snow } from '../../rooms/looks';

/** The way ends in the ice. */
export default room({ scenery: (stage) => (stage < 23 ? snow : ice) });
