/*
 * Builds a banner near the top of the screen for a goal that has been reached. The outer node
 * `place` carries the position and the clip player, while the inner `banner` holds the pictures,
 * the text and the press. The logic component receives the empty label and the player, and a press
 * on the banner goes back to it.
 */
import { GrowAimOverTip } from '../../../activities/goals/GrowAimOverTip';
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { pin, screenBox } from '../../../engine/screen';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { kitPicture, pressable, put, sprite, text } from '../../../ui/kit';
import { PanelAnim, UiPanel } from '../../../ui/UiPanel';
import goalTip from '../clips/goalTip';
import { piece } from '../families/scenePanel';

/**
 * Shared by `place`, `banner` and the leaf picture, so that all three cover the same area.
 */
const SIZE = { width: 600, height: 100 };

export default prefab(() => {
  const root = screenBox('panel');
  root.add(UiPanel, { openAnim: PanelAnim.Direct, closeAnim: PanelAnim.Direct, isShowBanner: false });
  const place = pin(put(root, new Node('place', SIZE)), { top: 208 });
  const banner = put(place, new Node('banner', SIZE));
  sprite(banner, kitPicture('button/leaf'), SIZE);
  const taskDesc = text(banner, 'ribbon', '', { width: 400, height: 50, size: 34, y: 4 });
  piece(banner, 'glow/halo', { x: -248, scale: 0.8 });
  piece(banner, 'vine/flower', { x: -248, y: -2, scale: 1.05 });
  piece(banner, 'mark/check', { x: 248, y: 4 });
  const logic = root.add(GrowAimOverTip, {
    taskDesc,
    tipAnim: place.add(ClipPlayer, { clips: { goalTip } }),
  });
  pressable(banner, () => logic.onPressedBtn());
  return root;
});
