/*
 * Makes a tappable bubble like that of `tipCollect`, but without a coin and with an idle clip
 * only.
 */
import { UnitTipAnimBtn } from '../../../../../base/scene/view/UnitTipAnimBtn';
import { prefab } from '../../../../../engine/bundles';
import on_click_tip_worker from '../../../clips/on_click_tip_worker';
import { bubble } from '../../../families/bubble';

export default prefab(() => {
  const { root, anim } = bubble('tipCollectMake', 'tip-collect-make', { on_click_tip_worker }, () =>
    logic.onclickBtn(),
  );
  // No `clickAnim` is given; `idleAnim` must match the key of the clip passed to the bubble.
  const logic = root.add(UnitTipAnimBtn, { anim, idleAnim: 'on_click_tip_worker' });
  return root;
});
