// Pretend reward video with its counter and buttons. Each one shows the next film.
import { picture, prefab } from '../../../engine/bundles';
import { pin } from '../../../engine/screen';
import { VideoAdvert } from '../../../platform/pretend/VideoAdvert';
import { kitPicture, pressable, sprite, text, textButton } from '../../../ui/kit';
import { advertPage, advertPicture, pill, TALLEST } from '../advertPage';
import { films, GROUND } from '../films';

/**
 * Builds the landscape, lets one film add its own nodes to it, and puts the story text, claim
 * button, counter and close button on top. `VideoAdvert` then receives the film and the parts that
 * it controls.
 */
const MEADOW = 0xa6d474;

/**
 * Lives outside the prefab, so the count carries over from one build to the next.
 */
let shown = 0;

export default prefab(() => {
  const root = advertPage('VideoAdvert', MEADOW);
  sprite(root, picture('start', 'title/sky'), { width: 1000, height: TALLEST / 2 + 100, y: TALLEST / 4 - 50 });
  const sun = sprite(root, advertPicture('sun'), { x: 170, y: 40 }).node;
  sprite(root, advertPicture('hill'), { y: GROUND - 52 });
  // With two films, builds would take indices 0, 1, 0. The film is built before the texts and
  // buttons, which are therefore added after it.
  const film = films[shown++ % films.length]!(root, sun);

  const story = text(root, 'ribbon', '', { y: GROUND - 190 });
  // `advert` is declared further down, which works because the callback reads it only on a press.
  const claim = textButton(root, '领取奖励', { sprout: true, press: () => advert.close() }).node;
  pin(claim, { bottom: 110 });
  const counter = pill(root, 380);
  pin(counter.node.parent!, { top: 28, left: 24 });
  const close = sprite(root, kitPicture('close'), { name: 'close' }).node;
  pressable(close, () => advert.close());
  pin(close, { top: 18, right: 18 });

  const advert = root.add(VideoAdvert, { film, story, counter, claim });
  return root;
});
