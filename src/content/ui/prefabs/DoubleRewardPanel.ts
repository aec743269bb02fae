import { prefab } from '../../../engine/bundles';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { popup, rewardItems, text, textButton } from '../../../ui/kit';
import { DoubleRewardPanel } from '../../../ui/rewards/DoubleRewardPanel';
import attention from '../clips/attention';

export default prefab(() => {
  const panel = popup({ title: '额外奖励', close: false, gap: 40 });
  const question = text(panel.body, 'heading', '', { width: 500, size: 32 });
  const itemRow = rewardItems(panel);
  const tipLabel = text(panel.body, 'note', '', { width: 500, color: 0x6b4a3a });
  // The button that closes the panel comes first. The panel opens by itself after a confirmed reward, and repeated taps
  // must not start a video.
  textButton(panel.body, '稍后领取', { glaze: 'sky', press: () => offer.closePanel() });
  const confirmButton = textButton(panel.body, '领 取', { glaze: 'violet', press: () => offer.onPressedConfirm() });
  const offer = panel.root.add(DoubleRewardPanel, {
    question,
    tipLabel,
    itemRow,
    confirmButton,
    attention: confirmButton.node.add(ClipPlayer, { clips: { attention } }),
  });
  return panel.root;
});
