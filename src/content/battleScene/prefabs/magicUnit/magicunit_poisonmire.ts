import { mire } from '../../families/magicUnit';

export default mire({ clip: 'ground_short', length: 3.2, radius: 80 });
