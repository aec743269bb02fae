/*
 * Builds one ingredient of a formula, an item icon with a text sign to its right, and hands both
 * to the component that fills them; the sign is empty until then.
 */
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { AccurateFormulaEquipmentItem } from '../../../../items/synthesis/panels/AccurateFormulaEquipmentItem';
import { IconBase } from '../../../../ui/icons/IconBase';
import { put, text } from '../../../../ui/kit';
import BaseIcon from '../../prefabs/icon/BaseIcon';

export default prefab(() => {
  const root = new Node('AccurateFormulaEquipmentItem', { width: 164, height: 120 });
  const icon = put(root, BaseIcon(), { left: 0 }).need(IconBase);
  const sign = text(root, 'heading', '', { x: 62, color: 0x9a5414, size: 44 });
  root.add(AccurateFormulaEquipmentItem, { icon, sign });
  return root;
});
