import { room } from '../../families/room';
import { forest } from '../../rooms/looks';

export default room({ scenery: forest });
