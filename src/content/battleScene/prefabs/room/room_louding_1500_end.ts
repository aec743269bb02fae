import { room } from '../../families/room';
import { ice } from '../../rooms/looks';

export default room({ scenery: ice });
