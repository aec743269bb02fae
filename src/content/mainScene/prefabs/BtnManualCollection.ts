// The blessing button. The outer ring shows the pool, the thin inner one the progress to the next reward.
import { BtnManualCollection } from '../../../activities/blessing/BtnManualCollection';
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { put, SoundButton, sprite, text } from '../../../ui/kit';
import { hudPicture } from '../families/hudParts';

/**
 * Scale of the body while a finger is on the button.
 */
const PRESSED = 0.92;

export default prefab(() => {
  const root = new Node('BtnManualCollection', { width: 140, height: 140 });
  const body = put(root, new Node('body'));
  sprite(body, hudPicture('bless-btn'), { y: -4.5 });
  const pool = sprite(body, hudPicture('bless-pool'));
  const way = sprite(body, hudPicture('bless-way'));
  // Both rings become clock fills, so that progress can be shown by how much of the circle is
  // drawn.
  for (const ring of [pool, way]) Object.assign(ring, { mode: 'filled', fill: 'clock' });
  sprite(body, hudPicture('bless'), { y: 10 }).node.scale = 0.82;
  text(body, 'wallet', '祈祷', { y: -36, size: 25 });
  // The rewards node hangs on the root, not the body, so it does not shrink with a press.
  const logic = root.add(BtnManualCollection, {
    collectionProgressBar: way,
    totalProgressBar: pool,
    manualCollectionNode: body,
    rewardNode: put(root, new Node('rewards'), { y: 60 }),
  });
  // Only the body is scaled here: the root keeps its full 140 by 140 while the picture shrinks to
  // 0.92.
  root.add(SoundButton, {
    sound: '',
    press: () => logic.onPressedBtn(),
    look: ({ pressed }) => {
      body.scale = pressed ? PRESSED : 1;
    },
  });
  return root;
});
