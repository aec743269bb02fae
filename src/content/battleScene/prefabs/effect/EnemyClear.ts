import { banner } from '../../families/banner';
import { GOLD } from '../../families/colors';

export default banner({ text: '清理完毕', length: 1.4, tones: GOLD, mark: 'fx/star', cheer: true });
