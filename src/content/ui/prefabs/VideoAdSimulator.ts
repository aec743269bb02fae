// Countdown that replaces a reward video.
import { prefab } from '../../../engine/bundles';
import { VideoAdSimulator } from '../../../platform/game/VideoAdSimulator';
import { popup, text, textButton } from '../../../ui/kit';

export default prefab(() => {
  // The popup's own close button is left out, so closing goes through the button below and its
  // logic component.
  const panel = popup({ width: 480, close: false });
  text(panel.body, 'heading', '广告倒计时：');
  // Starting text, shown until the logic component writes to the label.
  const timerLabel = text(panel.body, 'heading', '30S', { size: 72 });
  textButton(panel.body, '关闭', { press: () => logic.closePanel() });
  const logic = panel.root.add(VideoAdSimulator, { timerLabel });
  return panel.root;
});
