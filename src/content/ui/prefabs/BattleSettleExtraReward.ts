/*
 * Builds the dialog that offers a larger amount of coins in place of the player's own reward. A
 * small scene with a cat and falling coins fills a window at the top; below it are the text and
 * two buttons with the amounts above them. The labels start empty and are handed to the component,
 * which also gets the answer of either button.
 */
import { picture, prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { Particles } from '../../../engine/visuals/Particles';
import { RectMask } from '../../../engine/visuals/RectMask';
import { Fill } from '../../../engine/visuals/Shape';
import { BattleSettleExtraReward } from '../../../fight/panels/BattleSettleExtraReward';
import { icon, popup, put, row, text, textButton } from '../../../ui/kit';
import { actor, piece, rays } from '../families/scenePanel';

export default prefab(() => {
  const panel = popup({ title: '幸运大奖', width: 648, gap: 16, close: false });
  const { root, body } = panel;
  const window = put(body, new Node('window', { width: 552, height: 300 }));
  window.color = 0xffe9a8;
  window.add(Fill, { radius: 24 });
  // Smaller than the window by 6 units at each side and 4 above and below, so the yellow window
  // remains visible as a rim.
  const scene = put(window, new Node('scene', { width: 540, height: 292 }));
  scene.add(RectMask);
  rays(scene, { size: 6, y: -20 });
  actor(scene, 'cat', { plays: 'idle', y: -82, scale: 1.68 });
  piece(scene, 'end/coin-heap', { y: -120, scale: 1.16 });
  // The scene ends 146 units above its centre, so at 170 the coins start out of sight. The mask
  // hides them until they fall into view.
  const coins = put(scene, new Node('coins'), { y: 170 });
  coins.add(Particles, {
    pictures: [picture('start', 'icon/coin')!],
    rate: 26,
    duration: 0.8,
    life: 0.5,
    spread: { x: 190, y: 0 },
    speed: 260,
    direction: 270,
    gravity: { x: 0, y: -900 },
    startScale: [0.5, 0.8],
    endScale: 0.6,
    startAngle: [0, 360],
    endOpacity: 255,
  });

  const content = text(body, 'body', '', { width: 540, size: 28, rich: true });
  const choice = put(body, new Node('choice', { width: 552, height: 190 }));
  // Above each button, the reward that it gives.
  const own = row(choice, { gap: 10, x: -158, y: 44 });
  text(own, 'body', '保留');
  icon(own, 'coin', 52);
  const ownCountLabel = text(own, 'heading', '', { size: 42 });
  const amount = row(choice, { gap: 16, x: 124, y: 50 });
  icon(amount, 'coin', 76);
  const coinCountLabel = text(amount, 'critical', '', { size: 62 });
  textButton(choice, '放 弃', { glaze: 'sky', width: 236, left: 0, bottom: 0, press: () => logic.onCancel() });
  textButton(choice, '收 下', { glaze: 'violet', width: 304, right: 0, bottom: 0, press: () => logic.onConfirm() });
  const logic = root.add(BattleSettleExtraReward, { content, ownCountLabel, coinCountLabel });
  return root;
});
