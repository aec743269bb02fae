import { room } from '../../families/room';
import { ice, snow } from '../../rooms/sceneries';

/** The last two stages are in the ice. */
export default room({ scenery: (stage) => (stage < 23 ? snow : ice) });
