import { picture, prefab } from '../../../engine/bundles';
import { sineInOut, tween } from '../../../engine/tween';
import { ExchangeEnergyPanel } from '../../../items/panels/ExchangeEnergyPanel';
import { popup, sprite, text, textButton } from '../../../ui/kit';
import { piece } from '../families/scenePanel';

/** Dancing folk, from the middle of the meadow. */
const FOLK = [
  { x: -174, turn: 1 },
  { x: 186, turn: -1 },
];

export default prefab(() => {
  // Opens when the player lacks stamina for a sweep or fight. Placed so low that a second tap there starts no video.
  const { root, frame } = popup({ title: '体 力', width: 560, height: 560, lift: -130 });
  const { node: meadow } = sprite(frame, picture('ui', 'energy/meadow'), { top: 80 });
  const { node: bolt } = sprite(meadow, picture('ui', 'energy/bolt'), { x: -8, y: 18 });
  tween(bolt).to(0.9, { y: 26 }, sineInOut).to(0.9, { y: 18 }, sineInOut).forever().start();
  for (const { x, turn } of FOLK) {
    piece(meadow, 'folk/cheer', { x, y: -98, scale: 1.1 }).node.scaleX *= turn;
  }
  const quantityLabel = text(meadow, 'critical', '', { x: 84, y: -66, size: 80 });
  const claimButton = textButton(frame, '领 取', {
    glaze: 'violet',
    width: 328,
    top: 340,
    press: () => panel.onPressedExchange(),
  });
  const leftLabel = text(frame, 'body', '', { top: 454, size: 24 });
  const panel = root.add(ExchangeEnergyPanel, { quantityLabel, leftLabel, claimButton });
  return root;
});
