import { banner } from '../../families/banner';
import { NIGHT } from '../../families/colors';

export default banner({ text: '敌人变强了', length: 1.6, tones: NIGHT, mark: 'fx/arrow' });
