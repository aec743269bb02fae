import { generator } from '../../families/magicUnit';

export default generator(14, 0.18);
