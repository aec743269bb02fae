/*
 * Builds the buff offer from the shared cat layout, whose parts and confirm button are tied to the
 * logic component.
 */
import { prefab } from '../../../engine/bundles';
import { SpecialEventsBuff } from '../../../fight/panels/SpecialEventsBuff';
import { catOffer } from '../families/catOffer';

export default prefab(() => {
  const { root, parts } = catOffer({ confirm: '接受', press: () => logic.onPressedConfirm() });
  const logic = root.add(SpecialEventsBuff, { ...parts, iconBox: 190 });
  return root;
});
