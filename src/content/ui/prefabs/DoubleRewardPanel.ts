import { prefab } from '../../../engine/bundles';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { popup, rewardItems, row, text, textButton } from '../../../ui/kit';
import { DoubleRewardPanel } from '../../../ui/rewards/DoubleRewardPanel';
import attention from '../clips/attention';

export default prefab(() => {
  const panel = popup({ title: '额外奖励', close: false });
  const question = text(panel.body, 'heading', '', { width: 500, size: 32 });
  const itemRow = rewardItems(panel);
  const tipLabel = text(panel.body, 'note', '', { width: 500, color: 0x6b4a3a });
  const answers = row(panel.body);
  textButton(answers, '稍后领取', { glaze: 'sky', width: 264, press: () => offer.closePanel() });
  const confirmButton = textButton(answers, '领 取', {
    glaze: 'violet',
    width: 276,
    press: () => offer.onPressedConfirm(),
  });
  const offer = panel.root.add(DoubleRewardPanel, {
    question,
    tipLabel,
    itemRow,
    confirmButton,
    attention: confirmButton.node.add(ClipPlayer, { clips: { attention } }),
  });
  return panel.root;
});
