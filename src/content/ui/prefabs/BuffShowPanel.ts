/*
 * Shows one gained buff with picture and description on a festive popup.
 */
import { prefab } from '../../../engine/bundles';
import { BuffShowPanel } from '../../../fight/panels/BuffShowPanel';
import { card, popup, sprite, text, textButton } from '../../../ui/kit';
import { celebration } from '../families/celebration';

export default prefab(() => {
  const panel = popup({ title: '获得奖励', close: false });
  celebration(panel);
  const paper = card(panel.body, { width: 552, height: 160 });
  // Has no picture yet; `BuffShowPanel` receives the sprite and the label to fill them.
  const icon = sprite(paper, undefined, { x: -200 });
  const descLabel = text(paper, 'body', '', { width: 370, x: 66 });
  // The only way out here, since the popup has no close button.
  textButton(panel.body, '确定', { sprout: true, press: () => logic.onPressedClose() });
  const logic = panel.root.add(BuffShowPanel, { icon, descLabel });
  return panel.root;
});
