/*
 * Builds the details sheet of a unit that yields coins: one card with the collecting interval, one
 * with the amount per collection, and below them the upgrade and work views. UnitSmallDetailsPanel
 * receives the widgets of both views, and UnitSteps runs the arrows.
 */
import { UnitSmallDetailsPanel } from '../../../../base/panels/UnitSmallDetailsPanel';
import { UnitSteps } from '../../../../base/panels/UnitSteps';
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { card, Ink, icon, put, row, text } from '../../../../ui/kit';
import { stateTag, stepArrows, unitSheet, upgradeView, workView } from '../../families/unitSheet';

export default prefab(() => {
  const { root, frame, title } = unitSheet(454, 'carry');
  const tag = stateTag(frame);
  const idleNode = put(frame, new Node('idle', { width: frame.width, height: frame.height }));
  const time = card(idleNode, { width: 244, height: 92, left: 40, top: 116 });
  icon(time, picture('ui', 'sheet/clock'), 62, { left: 12 });
  text(time, 'note', '采集间隔 :', { left: 82, top: 10 });
  const collotTimeLabel = text(time, 'heading', '', { left: 82, bottom: 12, size: 32 });
  const yielded = card(idleNode, { width: 352, height: 92, right: 40, top: 116 });
  icon(yielded, 'coin', 62, { left: 14 });
  text(yielded, 'note', '单次采集 :', { left: 90, top: 10 });
  const amounts = row(yielded, { left: 90, y: -18, gap: 10 });
  const collotNumLabel = text(amounts, 'heading', '', { size: 32 });
  // The arrow and the number after it are separate fields, so the comparison with the next amount
  // can be left out while the current amount stays.
  const arrNode = icon(amounts, picture('ui', 'card/arrow'), 34).node;
  const nextNum = text(amounts, 'heading', '', { size: 32, color: Ink.gain });
  // The explicit type is needed because two callbacks in this initialiser return panel. They are
  // functions because panel has no value until add returns.
  const panel: UnitSmallDetailsPanel = root.add(UnitSmallDetailsPanel, {
    title,
    level: tag.label,
    levelTag: tag.node,
    idleNode,
    collotTimeLabel,
    collotNumLabel,
    arrNode,
    nextNum,
    ...upgradeView(idleNode, () => panel),
    ...workView(frame, '升级中...', () => panel),
  });
  // Same pattern: the arrows ask for steps when they are used, not while they are being built.
  const steps: UnitSteps = root.add(UnitSteps, { arrows: stepArrows(frame, () => steps) });
  return root;
});
