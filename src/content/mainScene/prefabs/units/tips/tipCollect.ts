/*
 * Makes a tappable bubble with a coin above it. UnitTipAnimBtn takes the taps and drives the
 * bubble's two clips through `anim`.
 */
import { UnitTipAnimBtn } from '../../../../../base/scene/view/UnitTipAnimBtn';
import { picture, prefab } from '../../../../../engine/bundles';
import { icon } from '../../../../../ui/kit';
import on_click_start_worker from '../../../clips/on_click_start_worker';
import on_click_tip_worker from '../../../clips/on_click_tip_worker';
import { bubble } from '../../../families/bubble';

export default prefab(() => {
  // The keys are the clip names: `idleAnim` and `clickAnim` below must match them.
  const clips = { on_click_tip_worker, on_click_start_worker };
  const { root, anim } = bubble('tipCollect', 'tip-collect', clips, () => logic.onclickBtn());
  const coin = icon(root, picture('start', 'icon/coin'), 62, { name: 'coin', y: 65 });
  // The coin starts hidden.
  coin.node.active = false;
  const logic = root.add(UnitTipAnimBtn, {
    anim,
    idleAnim: 'on_click_tip_worker',
    clickAnim: 'on_click_start_worker',
  });
  return root;
});
