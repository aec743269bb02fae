import { UnitSmallBuildPanel } from '../../../../base/panels/UnitSmallBuildPanel';
import { UnitSteps } from '../../../../base/panels/UnitSteps';
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { itemSlot, put, row, text } from '../../../../ui/kit';
import { costCard, mainButton, stateTag, stepArrows, unitSheet, workView } from '../../families/unitSheet';

export default prefab(() => {
  const { root, frame, title } = unitSheet(392, 'smith');
  const tag = stateTag(frame);
  const idleNode = put(frame, new Node('idle', { width: frame.width, height: frame.height }));
  const costs = costCard(idleNode);
  const itemLayout = row(costs);
  const folk = itemSlot(costs, { quality: 'green', icon: 'moss' });
  folk.node.scale = 0.74;
  const btnBuild = mainButton(idleNode, '建 造', () => panel.onClickUpgrade());
  const panel: UnitSmallBuildPanel = root.add(UnitSmallBuildPanel, {
    title,
    itemLayout,
    stateLabel: tag.label,
    stateBg: tag.node,
    populLaout: folk.node,
    populItem: folk.count,
    idleNode,
    btnBuild,
    lockLabel: text(idleNode, 'body', '', { top: 114, color: 0xa8552a }),
    ...workView(frame, '建造中...', () => panel),
  });
  const steps: UnitSteps = root.add(UnitSteps, { arrows: stepArrows(frame, () => steps) });
  return root;
});
