import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { pin, screenBox } from '../../../engine/screen';
import { Gap, popup, put, rewardItems, text, textButton } from '../../../ui/kit';
import { CommonRewardPanel } from '../../../ui/rewards/CommonRewardPanel';
import { Purses } from '../../../ui/rewards/Purses';
import { celebration } from '../families/celebration';
import { purse } from '../families/purse';

/** Seconds in which the amounts count up; short, because the panel closes soon. */
const COUNTING = 0.3;

export default prefab(() => {
  const panel = popup({ title: '获得奖励' });
  celebration(panel);
  const content = text(panel.body, 'body', '', { width: 500 });
  const itemRow = rewardItems(panel);
  const confirmButton = textButton(panel.body, '确定', { sprout: true, press: () => rewards.onPressedClose() });
  const animLayer = panel.root.attach(screenBox('animLayer'));
  // At the same place as the amounts in the village's HUD.
  const top = pin(put(animLayer, new Node('purses', { width: 720, height: 104 })), { top: 0 });
  const purses = [purse(top, 'coin', 204, { left: 138 }), purse(top, 'gem', 146, { left: 348 })];
  for (const { amount } of purses) amount.changeTime = COUNTING;
  const rewards = panel.root.add(CommonRewardPanel, {
    title: panel.title!,
    content,
    itemRow,
    confirmButton,
    animLayer,
    purses: top.add(Purses, { purses }),
    // No padding, so that three tiles fit in a row.
    itemLayOutLeft: 0,
    itemLayOutRight: 0,
    itemLayOutSpacingX: Gap.inGroup,
  });
  return panel.root;
});
