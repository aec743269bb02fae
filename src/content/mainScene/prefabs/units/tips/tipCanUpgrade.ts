import { UnitTipBtn } from '../../../../../base/scene/view/UnitTipBtn';
import { prefab } from '../../../../../engine/bundles';
import tipCanUpgrade_idle from '../../../clips/tipCanUpgrade_idle';
import { tip } from '../../../families/tip';

export default prefab(() => {
  const { root } = tip('tipCanUpgrade', 'tip-upgrade', { tipCanUpgrade_idle }, () => logic.onclickBtn());
  const logic = root.add(UnitTipBtn);
  return root;
});
