import { ExchangeCoinPanel } from '../../../../activities/shop/ExchangeCoinPanel';
import { picture, prefab } from '../../../../engine/bundles';
import type { Node } from '../../../../engine/node';
import { quadIn, tween } from '../../../../engine/tween';
import { icon, popup, rollingNumber, row, sprite, text, textButton } from '../../../../ui/kit';
import { piece } from '../../families/scenePanel';

/** Coins that fall onto the heap one after the other, in a loop. */
const COINS = [
  { x: -130, angle: 16, box: 74, wait: 0 },
  { x: 150, angle: -18, box: 62, wait: 0.5 },
  { x: 76, angle: -8, box: 50, wait: 0.9 },
];
const FALL = { from: 110, seconds: 0.7, rest: 0.8 };

export default prefab(() => {
  // Opens when the player presses a price that he can't pay. Placed so high that a second tap there starts no video.
  const { root, frame } = popup({ title: '免费金币', width: 600, height: 656, lift: 160 });
  const { node: light } = sprite(frame, picture('ui', 'coins/light'), { top: 80 });
  piece(light, 'folk/cheer', { y: -40, scale: 1.45 });
  for (const coin of COINS) fall(light, coin);
  piece(light, 'coins/heap', { y: -66, scale: 1.04 });
  text(frame, 'body', '观看视频立即获得', { top: 394 });
  const amount = row(frame, { top: 430, gap: 8 });
  icon(amount, 'coin', 62);
  const videoExchangeQuantityLabel = rollingNumber(amount, 'critical');
  textButton(frame, '领 取', { glaze: 'violet', width: 328, top: 506, press: () => panel.onPressedExchangeFree() });
  const panel = root.add(ExchangeCoinPanel, { videoExchangeQuantityLabel });
  return root;
});

function fall(parent: Node, { x, angle, box, wait }: (typeof COINS)[number]): void {
  const { node } = icon(parent, 'coin', box, { x, y: FALL.from });
  node.angle = angle;
  tween(node)
    .delay(wait)
    .to(FALL.seconds, { y: -60 }, quadIn)
    .call(() => {
      node.y = FALL.from;
    })
    .delay(FALL.rest - wait)
    .forever()
    .start();
}
