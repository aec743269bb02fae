import { banner } from '../../families/banner';
import { BLOOD } from '../../families/colors';

export default banner({ text: '首领来袭', length: 2, tones: BLOOD, mark: 'fx/ghost', alarm: 2 });
