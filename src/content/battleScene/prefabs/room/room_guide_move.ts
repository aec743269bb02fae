import { room } from '../../families/room';
import { morning } from '../../rooms/looks';

export default room({ scenery: morning });
