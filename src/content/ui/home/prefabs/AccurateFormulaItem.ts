import { picture, prefab } from '../../../../engine/bundles';
import { AccurateFormulaEquipmentItem } from '../../../../items/synthesis/panels/AccurateFormulaEquipmentItem';
import { AccurateFormulaItem } from '../../../../items/synthesis/panels/AccurateFormulaItem';
import { cell, itemSlot, row } from '../../../../ui/kit';
import equipmentItem from './AccurateFormulaEquipmentItem';

const COLUMNS = 3;

export default prefab(() => {
  const root = cell({ width: 656, height: 156 });
  const line = row(root, { gap: 0 });
  const materials = Array.from({ length: COLUMNS }, () =>
    line.attach(equipmentItem()).need(AccurateFormulaEquipmentItem),
  );
  itemSlot(line, { icon: picture('ui', 'icon/common/icon_random') });
  root.add(AccurateFormulaItem, { materials });
  return root;
});
