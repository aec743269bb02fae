// Pretend reward video: a seed grows into a flower. The component controls the timing.
import { picture, prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { pin } from '../../../engine/screen';
import { VideoAdvert } from '../../../platform/pretend/VideoAdvert';
import { kitPicture, pressable, put, sprite, text, textButton } from '../../../ui/kit';
import { advertPage, advertPicture, pill, TALLEST } from '../advertPage';

const MEADOW = 0xa6d474;

/** Y of the seed, from the middle of the screen. */
const SEED = -190;

export default prefab(() => {
  const root = advertPage('VideoAdvert', MEADOW);
  sprite(root, picture('start', 'title/sky'), { width: 1000, height: TALLEST / 2 + 100, y: TALLEST / 4 - 50 });
  const sun = sprite(root, advertPicture('sun'), { x: 170, y: 40 }).node;
  sprite(root, advertPicture('hill'), { y: SEED - 52 });

  const plant = put(root, new Node('plant'), { y: SEED });
  const stem = sprite(plant, advertPicture('stem'), { y: 125 });
  Object.assign(stem, { mode: 'filled', fill: 'bottom' });
  const leaves = [90, 134].map((y) => {
    const leaf = advertPicture('leaf');
    const { node } = sprite(plant, leaf, { y });
    // Anchored at the stalk, from which it grows.
    return Object.assign(node, { anchorX: leaf?.anchorX, anchorY: leaf?.anchorY });
  });
  const flower = sprite(plant, advertPicture('flower'), { y: 262 }).node;

  const can = sprite(root, advertPicture('can'), { x: -140, y: SEED + 190 }).node;
  const spout = put(root, new Node('spout'), { x: -38, y: SEED + 150 });
  const drops = [-12, 0, 12].map((x) => sprite(spout, advertPicture('drop'), { x }).node);
  const folk = sprite(root, advertPicture('folk'), { x: -230, y: SEED + 30 }).node;

  const story = text(root, 'ribbon', '', { y: SEED - 190 });
  const claim = textButton(root, '领取奖励', { sprout: true, press: () => film.close() }).node;
  pin(claim, { bottom: 110 });
  const counter = pill(root, 380);
  pin(counter.node.parent!, { top: 28, left: 24 });
  const close = sprite(root, kitPicture('close'), { name: 'close' }).node;
  pressable(close, () => film.close());
  pin(close, { top: 18, right: 18 });

  const film = root.add(VideoAdvert, {
    sun,
    stem,
    leaves,
    flower,
    can,
    drops,
    folk,
    story,
    counter,
    claim,
  });
  return root;
});
