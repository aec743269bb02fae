import { banner } from '../../families/banner';
import { GOLD } from '../../families/colors';

// Everybody waits for its end before the way goes on, so it is short.
export default banner({
  text: '清理完毕',
  length: 0.72,
  tones: GOLD,
  mark: 'fx/star',
  cheer: true,
  sound: 'ui_talent_upgrade',
});
