import { room } from '../../families/room';
import { snow } from '../../rooms/looks';

export default room({ scenery: snow });
