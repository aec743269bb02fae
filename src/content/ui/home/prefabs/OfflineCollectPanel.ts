/*
 * Builds the popup for rewards collected while the player was away: the items, a time bar with its
 * limit, and two claim buttons. The widgets are handed to `OfflineCollectPanel`, which fills them
 * and answers the buttons.
 */
import { OfflineCollectPanel } from '../../../../activities/rewards/OfflineCollectPanel';
import { prefab } from '../../../../engine/bundles';
import { bar, popup, rewardItems, row, text, textButton } from '../../../../ui/kit';
import { homecoming } from '../../families/homecoming';

export default prefab(() => {
  const panel = popup({ title: '离线奖励', closeOn: 'button' });
  homecoming(panel);
  text(panel.body, 'body', '在您离开时，苔苔们累计收集了以下资源', { width: 520 });
  const collectLayout = rewardItems(panel);
  const time = row(panel.body);
  text(time, 'body', '离线时间');
  // The label drawn on the bar serves as `collectTimeLabel`.
  const { label, bar: collectProccess } = bar(time, { fill: 'leaf', width: 190 });
  const collectTimeLimitLabel = text(time, 'note');
  const answers = row(panel.body);
  // `logic` is assigned below, so it may be read only once a press happens.
  textButton(answers, '领 取', { glaze: 'sky', width: 250, press: () => logic.onClaim() });
  textButton(answers, '三 倍', { glaze: 'violet', width: 270, press: () => logic.onMaxClaim() });
  const logic = panel.root.add(OfflineCollectPanel, {
    collectLayout,
    collectTimeLabel: label,
    collectTimeLimitLabel,
    collectProccess,
  });
  return panel.root;
});
