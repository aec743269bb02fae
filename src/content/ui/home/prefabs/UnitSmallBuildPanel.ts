/*
 * Builds the sheet for constructing a unit: a state tag, a card with the costs and a build button
 * in the idle view, and a second view for the work in progress. UnitSmallBuildPanel receives the
 * parts of both views, and UnitSteps drives the arrows on the same root.
 */
import { UnitSmallBuildPanel } from '../../../../base/panels/UnitSmallBuildPanel';
import { UnitSteps } from '../../../../base/panels/UnitSteps';
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { Ink, icon, put, row, text } from '../../../../ui/kit';
import { costCard, mainButton, stateTag, stepArrows, unitSheet, workView } from '../../families/unitSheet';

export default prefab(() => {
  const { root, frame, title } = unitSheet(392, 'smith');
  const tag = stateTag(frame);
  const idleNode = put(frame, new Node('idle', { width: frame.width, height: frame.height }));
  const costs = costCard(idleNode);
  const itemLayout = row(costs);
  const folk = row(costs, { gap: 4 });
  icon(folk, 'moss', 62);
  const folkLabel = text(folk, 'body', '', { size: 32 });
  const btnBuild = mainButton(idleNode, '建 造', () => panel.onClickUpgrade());
  // Typed explicitly because workView's callback refers to panel inside its own initialiser.
  const panel: UnitSmallBuildPanel = root.add(UnitSmallBuildPanel, {
    title,
    itemLayout,
    stateLabel: tag.label,
    stateBg: tag.node,
    populLaout: folk,
    populItem: folkLabel,
    idleNode,
    btnBuild,
    lockLabel: text(idleNode, 'body', '', { top: 114, color: Ink.hint }),
    ...workView(frame, '建造中...', () => panel),
  });
  // The arrows are made before UnitSteps exists, so they get a function that returns it later
  // instead of the object itself.
  const steps: UnitSteps = root.add(UnitSteps, { arrows: stepArrows(frame, () => steps) });
  return root;
});
