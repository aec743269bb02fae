/*
 * Makes a tappable bubble that passes its taps to a UnitTipBtn on the same root.
 */
import { UnitTipBtn } from '../../../../../base/scene/view/UnitTipBtn';
import { prefab } from '../../../../../engine/bundles';
import tipCanBuild_idle from '../../../clips/tipCanBuild_idle';
import { bubble } from '../../../families/bubble';

export default prefab(() => {
  // `logic` is set only below; the callback may therefore run only after this function has
  // finished.
  const { root } = bubble('tipCanBuild', 'tip-build', { tipCanBuild_idle }, () => logic.onclickBtn());
  const logic = root.add(UnitTipBtn);
  return root;
});
