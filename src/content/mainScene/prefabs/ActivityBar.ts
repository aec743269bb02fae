/*
 * Builds a row of three buttons with a tab that folds it away. The buttons sit in a masked area,
 * while the tab hangs on the root outside it. ActivityMgr receives these parts and handles each
 * press.
 */
import { ActivityMgr } from '../../../base/scene/hud/ActivityMgr';
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { RectMask } from '../../../engine/visuals/RectMask';
import { Layout } from '../../../engine/widgets/Layout';
import { pressable, put, sprite } from '../../../ui/kit';
import { hudPicture, toolButton, toolIcon } from '../families/hudParts';

export default prefab(() => {
  const root = new Node('ActivityBar', { height: 130, anchorX: 0 });
  const mask = put(root, new Node('mask', { width: 240, height: 130, anchorX: 0 }));
  // Clips the row to a width of 240, so buttons that slide past the edge vanish there.
  mask.add(RectMask);
  const childLayout = put(mask, new Node('buttons', { height: 130, anchorX: 0 }));
  childLayout.add(Layout, { kind: 'row', gapX: 8 });
  const foldBtn = new Node('fold', { width: 64, height: 104 });
  const arrowBg = sprite(foldBtn, hudPicture('side-tab')).node;
  put(root, foldBtn);
  // These handlers read logic when pressed, by which time it has been set below.
  childLayout.attachAll([
    toolButton('signed', toolIcon(hudPicture('gift')), '签到', () => logic.onPressedSignInBtn()),
    toolButton('task', toolIcon(hudPicture('scroll')), '任务', () => logic.onPressedDailyTaskBtn()),
    toolButton('shop', toolIcon(hudPicture('stall')), '集市', () => logic.onPressedShopBtn()),
  ]);
  const logic = root.add(ActivityMgr, { childLayout, foldBtn, mask, arrowBg });
  pressable(foldBtn, () => logic.onProgressFold());
  return root;
});
