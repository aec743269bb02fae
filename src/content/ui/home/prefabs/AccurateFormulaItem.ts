/*
 * Builds one formula row: three ingredients followed by a result slot. The ingredients go to the
 * row's component as an array from left to right, while the result is a fixed random-item icon
 * that the component does not receive.
 */
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { AccurateFormulaEquipmentItem } from '../../../../items/synthesis/panels/AccurateFormulaEquipmentItem';
import { AccurateFormulaItem } from '../../../../items/synthesis/panels/AccurateFormulaItem';
import { cell, icon, kitPicture, put, row, sprite } from '../../../../ui/kit';
import equipmentItem from './AccurateFormulaEquipmentItem';

const COLUMNS = 3;

export default prefab(() => {
  const root = cell({ width: 656, height: 156 });
  const line = row(root, { gap: 0 });
  const materials = Array.from({ length: COLUMNS }, () =>
    line.attach(equipmentItem()).need(AccurateFormulaEquipmentItem),
  );
  const result = put(line, new Node('result', { width: 120, height: 120 }));
  sprite(result, kitPicture('slot/grey'));
  icon(result, picture('ui', 'icon/common/icon_random'), 80, { y: 2 });
  root.add(AccurateFormulaItem, { materials });
  return root;
});
