import { banner } from '../../families/banner';
import { HEAL } from '../../families/colors';

export default banner({ text: '战斗开始', length: 1.5, tones: HEAL, mark: 'fx/leaf' });
