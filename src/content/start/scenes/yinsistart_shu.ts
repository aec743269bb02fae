// The first scene: consent, opening advert, login to the phone's account, health notice.
import { yinsistart } from '../../../platform/opening/yinsistart';
import { titleScreen } from '../titleScreen';

export default () => {
  const canvas = titleScreen();
  canvas.add(yinsistart);
  return [canvas];
};
