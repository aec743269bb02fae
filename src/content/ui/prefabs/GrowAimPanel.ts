/*
 * Builds the popup with the scrolling list of growth goals. The panel logic gets the list, and the
 * list gets `goal` as the function that makes a row. Each row carries its own GrowAimItem, which
 * holds the row's labels, bar and buttons and receives their presses.
 */
import { GrowAimItem } from '../../../activities/goals/GrowAimItem';
import { GrowAimPanel } from '../../../activities/goals/GrowAimPanel';
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { badge, bar, cell, icon, popup, put, scrollList, smallButton, text } from '../../../ui/kit';
import { onlooker } from '../families/onlooker';

const CELL = { width: 580, height: 130 };
const BUTTON = { width: 172, right: 12 };

/**
 * Each call has its own `logic` constant, so the buttons of a row always reach the component of
 * that same row.
 */
function goal(): Node {
  const node = cell(CELL);
  const descLabel = text(node, 'body', '', { left: 22, top: 10, width: 230, height: 58, size: 24, rich: true });
  descLabel.lineHeight = 28;
  const progress = bar(node, { fill: 'leaf', width: 230, left: 20, bottom: 13 });
  const iconHolder = put(node, new Node('icon'), { x: 32 });
  iconHolder.scale = 0.78;
  const rewarded = icon(node, 'check', 76, { right: 60 }).node;
  // This button and the two below share BUTTON and so lie on the same spot; GrowAimItem holds all
  // three and has to keep the unwanted ones out of sight.
  const normalBtn = smallButton(node, '前 往', {
    name: 'go',
    ...BUTTON,
    glaze: 'sky',
    press: () => logic.onPressedNormalBtn(),
  });
  const rewardBtn = smallButton(node, '领 取', { name: 'claim', ...BUTTON, press: () => logic.onPressedRewardBtn() });
  const doubleRewardBtn = smallButton(node, '额外领取', {
    ...BUTTON,
    glaze: 'violet',
    press: () => logic.onPressedDoubleRewardBtn(),
  });
  doubleRewardBtn.label.size = 24;
  const logic = node.add(GrowAimItem, {
    descLabel,
    progressLabel: progress.label,
    progressBar: progress.bar,
    normalBtn,
    rewardBtn,
    doubleRewardBtn,
    rewarded,
    redPointTip: badge(rewardBtn.node),
    iconHolder,
  });
  return node;
}

export default prefab(() => {
  const panel = popup({ title: '成长目标', width: 680, height: 1042 });
  onlooker(panel, 'folk/stand', { x: -230, up: -14 });
  // Takes the function itself, not a finished node, because rows are made on demand.
  const list = scrollList(panel.body, { item: goal, width: 592, height: 850, top: 4 });
  text(panel.body, 'note', '更多任务待解锁', { bottom: 6 });
  panel.root.add(GrowAimPanel, { list });
  return panel.root;
});
