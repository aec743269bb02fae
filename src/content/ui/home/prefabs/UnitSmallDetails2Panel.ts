/*
 * Builds the upgrade sheet of a unit whose upgrade depends on a row of conditions. The prefab lays
 * out an idle view and a work view and hands their parts to UnitSmallDetails2Panel. That component
 * also receives conditionItem as a factory and the empty row its cells are meant for.
 */
import { ConditionItem } from '../../../../base/panels/ConditionItem';
import { UnitSmallDetails2Panel } from '../../../../base/panels/UnitSmallDetails2Panel';
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { Fill } from '../../../../engine/visuals/Shape';
import { cell, icon, pressable, put, row, text } from '../../../../ui/kit';
import { stateTag, unitSheet, upgradeView, workView } from '../../families/unitSheet';

const CONDITIONS = { width: 608, height: 96, gap: 10 };

/**
 * Builds one condition cell, sized so that count cells and their gaps fit the 608 units of the
 * row. Three cells get (608 - 20) / 3 = 196 each; one or two would get 608 or 299 and are capped
 * at 298.
 */
function conditionItem(count: number): Node {
  const share = (CONDITIONS.width - (count - 1) * CONDITIONS.gap) / count;
  const node = cell({ width: Math.min(share, 298), height: CONDITIONS.height });
  // x counts from the centre of the cell, so this keeps the icon's centre 38 from the left edge at
  // any width: -60 in a cell 196 wide.
  const iconSprite = icon(node, undefined, 60, { x: 38 - node.width / 2, y: 2 });
  const levelLabel = text(node, 'note', '', { left: 72, top: 10 });
  const numbers = row(node, { left: 72, y: -16, gap: 0 });
  const ownedLabel = text(numbers, 'heading', '', { size: 30 });
  const neededLabel = text(numbers, 'heading', '', { size: 30 });
  const checkNode = icon(node, picture('ui', 'mark/check'), 38, { right: -4, top: -8 }).node;
  // Occupies the same corner as the check mark; ConditionItem gets both nodes. The press handler
  // is on the whole cell and not on this small disc.
  const gotoNode = put(node, new Node('goto', { width: 36, height: 36 }), { right: -4, top: -8 });
  gotoNode.color = 0xffc53d;
  gotoNode.add(Fill, { radius: 18 });
  icon(gotoNode, picture('ui', 'sheet/next'), 26, { x: 1 });
  const item = node.add(ConditionItem, { iconSprite, levelLabel, ownedLabel, neededLabel, checkNode, gotoNode });
  pressable(node, () => item.onGoto());
  return node;
}

export default prefab(() => {
  const { root, frame, title } = unitSheet(532, 'cheer');
  const tag = stateTag(frame);
  text(frame, 'body', '拥有无限生命的源泉，屹立于世界永恒的中心', { top: 108, size: 23 });
  const idleNode = put(frame, new Node('idle', { width: frame.width, height: frame.height }));
  const view = upgradeView(idleNode, () => panel);
  text(view.upgradeNode, 'body', '升级需要', { left: 46, top: 150, size: 24 });
  const conditionLayout = row(view.upgradeNode, { y: 30, gap: CONDITIONS.gap });
  const panel: UnitSmallDetails2Panel = root.add(UnitSmallDetails2Panel, {
    title,
    level: tag.label,
    idleNode,
    conditionLayout,
    conditionItem,
    ...view,
    ...workView(frame, '升级中...', () => panel),
  });
  return root;
});
