// Pretend opening advert: a studio's logo.
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { pin } from '../../../engine/screen';
import { SplashAdvert } from '../../../platform/pretend/SplashAdvert';
import { pressable, put, sprite, text } from '../../../ui/kit';
import { advertPage, advertPicture, pill } from '../advertPage';

/**
 * Lays out a page with the logo sign and a counter pill, then hands both to the component that
 * runs the advert. The pill also serves as the skip button.
 */
const FOREST = 0x24423c;

export default prefab(() => {
  const root = advertPage('SplashAdvert', FOREST);
  const sign = put(root, new Node('sign'), { y: 40 });
  sprite(sign, advertPicture('stone'), { y: 60 });
  text(sign, 'ribbon', '苔石工作室', { y: -150, size: 60 });
  const counter = pill(root, 150);
  const advert = root.add(SplashAdvert, { sign, counter });
  // `pill` returns the label inside the pill, so the pressable shape is its parent.
  const skip = counter.node.parent!;
  pressable(skip, () => advert.end('cancel'));
  pin(skip, { top: 24, right: 24 });
  return root;
});
