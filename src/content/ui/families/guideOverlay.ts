// Common parts of the two guide overlays: touch mask, ring, finger, and the cat with her speech bubble. The overlays
// differ in how they darken the rest of the screen.
import { GuideMaskPanel, type GuideMaskPanel as Logic } from '../../../activities/guide/GuideMaskPanel';
import { BlockTouches } from '../../../engine/input';
import { Node } from '../../../engine/node';
import { screenBox } from '../../../engine/screen';
import { quadInOut, tween } from '../../../engine/tween';
import { RectMask } from '../../../engine/visuals/RectMask';
import { Button } from '../../../engine/widgets/Button';
import { cover, kitPicture, put, sprite, text } from '../../../ui/kit';
import { PanelAnim, UiPanel } from '../../../ui/UiPanel';
import { piece } from './scenePanel';

/** Covers the largest screen, wherever the hole in the mask is. */
export const EVERYWHERE = { width: 6000, height: 6000 };

export function guideOverlay(name: string, darken: (darkness: Node) => Logic['setHole']): Node {
  const root = screenBox(name);
  root.add(UiPanel, {
    openAnim: PanelAnim.Direct,
    closeAnim: PanelAnim.Direct,
    isPanelSound: false,
    isShowBanner: false,
  });
  const darkness = cover(root, new Node('darkness'));
  const lightUp = darken(darkness);
  const mask = put(root, new Node('mask'));
  mask.add(RectMask, { inverted: true });
  const touch = put(mask, new Node('touch', EVERYWHERE));
  const maskButton = touch.add(Button, { press: () => logic.onPressedMask() });
  touch.on('TOUCH_START', ({ detail }) => logic.onTouchedMask(detail, touch), touch);
  // A finger that rests here doesn't keep others from the target.
  touch.add(BlockTouches);

  const ring = piece(root, 'guide/ring').node;
  const fingerNode = piece(root, 'guide/hand').node;
  const catNode = put(root, new Node('cat'));
  sprite(catNode, kitPicture('cat'), { x: -248 });
  const bubble = sprite(catNode, kitPicture('bubble'), { x: 86, y: 8, width: 480, height: 150 }).node;
  const catTipTextLabel = text(bubble, 'body', '', { width: 404, align: 'left', left: 48, top: 26, size: 27 });
  const dialogOverTip = sprite(bubble, kitPicture('more'), { right: 26, bottom: 22 }).node;
  tween(dialogOverTip).by(0.4, { y: 8 }, quadInOut).by(0.4, { y: -8 }, quadInOut).forever().start();
  const logic: Logic = root.add(GuideMaskPanel, {
    mask,
    maskButton,
    darkness,
    setHole: lightUp,
    ring,
    fingerNode,
    catNode,
    catTipTextLabel,
    dialogOverTip,
  });
  return root;
}
