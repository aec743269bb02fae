import { BattleSettleExtraReward } from '../../../battle/panels/BattleSettleExtraReward';
import { picture, prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { Particles } from '../../../engine/visuals/Particles';
import { RectMask } from '../../../engine/visuals/RectMask';
import { Fill } from '../../../engine/visuals/Shape';
import { icon, popup, put, row, text, textButton } from '../../../ui/kit';
import { actor, piece, rays } from '../families/overFight';

export default prefab(() => {
  const panel = popup({ title: '幸运大奖', width: 648, gap: 16, close: false });
  const { root, body } = panel;
  const window = put(body, new Node('window', { width: 552, height: 300 }));
  window.color = 0xffe9a8;
  window.add(Fill, { radius: 24 });
  const scene = put(window, new Node('scene', { width: 540, height: 292 }));
  scene.add(RectMask);
  rays(scene, { size: 6, y: -20 });
  actor(scene, 'cat', { plays: 'idle', y: -82, scale: 1.68 });
  piece(scene, 'end/coin-heap', { y: -120, scale: 1.16 });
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
  const amount = row(body, { gap: 16 });
  // What stays his without the video, and what he has with it.
  icon(amount, 'coin', 48);
  const ownCountLabel = text(amount, 'heading', '', { size: 38 });
  piece(amount, 'card/arrow', { scale: 1.3 });
  icon(amount, 'coin', 76);
  const coinCountLabel = text(amount, 'critical', '', { size: 62 });
  const buttons = put(body, new Node('buttons', { width: 552, height: 100 }));
  textButton(buttons, '放 弃', { glaze: 'sky', width: 236, left: 0, press: () => logic.onCancel() });
  textButton(buttons, '收 下', { glaze: 'violet', width: 304, right: 0, press: () => logic.onConfirm() });
  const logic = root.add(BattleSettleExtraReward, { content, ownCountLabel, coinCountLabel });
  return root;
});
