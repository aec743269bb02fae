import { mire } from '../../families/magicUnit';

export default mire({ clip: 'ground_long', length: 6.2, radius: 120 });
