/*
 * Makes a tappable sign with two pictures, an arrow and a bud, and hands both to UpgradeSign. Taps
 * go to UnitTipBtn.
 */
import { UnitTipBtn } from '../../../../../base/scene/view/UnitTipBtn';
import { UpgradeSign } from '../../../../../base/scene/view/UpgradeSign';
import { prefab } from '../../../../../engine/bundles';
import { Node } from '../../../../../engine/node';
import { ClipPlayer } from '../../../../../engine/widgets/ClipPlayer';
import { put } from '../../../../../ui/kit';
import budBreath from '../../../clips/budBreath';
import tipCanUpgrade_idle from '../../../clips/tipCanUpgrade_idle';
import { bubble, standing } from '../../../families/bubble';

/** Scale of the bud beside the arrow. */
const BUD = 0.87;

export default prefab(() => {
  const { root } = bubble('tipCanUpgrade', 'tip-upgrade', { tipCanUpgrade_idle }, () => logic.onclickBtn());
  // Smaller than other signs, so that the house behind it still takes taps.
  root.setSize(98, 98);
  const bud = put(root, new Node('bud'));
  bud.scale = BUD;
  standing(bud, 'shown', 'tip/bud-ready');
  // The player sits on `bud`, not on the picture, because the clip is bound to the node that holds
  // it.
  bud.add(ClipPlayer, { clips: { budBreath } });
  const logic = root.add(UnitTipBtn);
  // Needs the bubble's picture to exist already under the name `shown`. The bud has a child of the
  // same name, so the name alone doesn't tell the two apart.
  root.add(UpgradeSign, { arrow: root.find('shown')!, bud }).show(false);
  return root;
});
