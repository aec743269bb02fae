/*
 * Builds a technology cell that is its own root, with labels for title, level and lock hint and a
 * badge for a possible upgrade. A press anywhere on it goes to technologyItem.
 */
import { technologyItem } from '../../../../base/panels/technologyItem';
import { prefab } from '../../../../engine/bundles';
import { badge, cell, pressable, text } from '../../../../ui/kit';

export default prefab(() => {
  const root = cell({ width: 300, height: 124 });
  root.name = 'technologyItem';
  const logic = root.add(technologyItem, {
    title: text(root, 'heading', '', { left: 20, top: 14, size: 28 }),
    level: text(root, 'body', '', { left: 20, bottom: 18 }),
    lockTip: text(root, 'note', '', { right: 20, bottom: 18 }),
    upgradeTip: badge(root),
  });
  pressable(root, () => logic.onClick());
  return root;
});
