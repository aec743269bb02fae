/*
 * Builds the short repair sheet: a cost card, which itself serves as the layout for the items, and
 * a button that calls onClickUpgrade on UnitSmallRepairPanel.
 */
import { UnitSmallRepairPanel } from '../../../../base/panels/UnitSmallRepairPanel';
import { prefab } from '../../../../engine/bundles';
import { costCard, mainButton, unitSheet } from '../../families/unitSheet';

export default prefab(() => {
  const { root, frame, title } = unitSheet(314, 'smith');
  const itemLayout = costCard(frame);
  mainButton(frame, '修 复', () => panel.onClickUpgrade());
  const panel = root.add(UnitSmallRepairPanel, { title, itemLayout });
  return root;
});
