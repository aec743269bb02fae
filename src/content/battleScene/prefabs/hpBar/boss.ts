import { kingBar } from '../../families/kingBar';

export default kingBar();
