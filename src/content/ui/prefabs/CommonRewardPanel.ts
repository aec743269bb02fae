import { prefab } from '../../../engine/bundles';
import { screenBox } from '../../../engine/screen';
import { Gap, popup, rewardItems, text, textButton } from '../../../ui/kit';
import { CommonRewardPanel } from '../../../ui/rewards/CommonRewardPanel';

export default prefab(() => {
  const panel = popup({ title: '获得奖励' });
  const content = text(panel.body, 'body', '', { width: 500 });
  const itemRow = rewardItems(panel);
  const confirmButton = textButton(panel.body, '确定', { sprout: true, press: () => rewards.onPressedClose() });
  const animLayer = panel.root.attach(screenBox('animLayer'));
  const rewards = panel.root.add(CommonRewardPanel, {
    title: panel.title!,
    content,
    itemRow,
    confirmButton,
    animLayer,
    // Three tiles side by side are just as wide as a row may be.
    itemLayOutLeft: 0,
    itemLayOutRight: 0,
    itemLayOutSpacingX: Gap.inGroup,
  });
  return panel.root;
});
