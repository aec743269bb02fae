import { banner } from '../../families/banner';
import { BLOOD } from '../../families/colors';

export default banner({ text: '强大的首领来袭', length: 3.2, tones: BLOOD, mark: 'fx/ghost', alarm: 4 });
