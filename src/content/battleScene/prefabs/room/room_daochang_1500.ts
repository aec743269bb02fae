import { room } from '../../families/room';
import { swamp } from '../../rooms/looks';

export default room({ scenery: swamp });
