/*
 * Builds the full-screen shop: a seller's stall at the back and a counter of fixed height in
 * front, with a section of video offers above a section of goods and its refresh timer. The lists
 * stay empty here, as `ShopPanel` gets the three cell factories uncalled along with the lists to
 * fill. A top bar with the gem purse and close button is pinned separately to the screen's upper
 * edge.
 */
import { ShopPanel } from '../../../../activities/shop/ShopPanel';
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { pin } from '../../../../engine/screen';
import { closeButton, grid, Ink, kitPicture, put, smallButton, sprite, text } from '../../../../ui/kit';
import { TimerLabel } from '../../../../ui/widgets/TimerLabel';
import { fullScreenPanel, gemPurse } from '../../families/fullScreenPanel';
import { GEMS, GOODS, goods, offer, sectionTitle, specialOffer } from '../../families/marketCells';
import { marketStall } from '../../families/marketStall';

/** Height of the counter above the screen's lower edge. */
const COUNTER = 1016;

export default prefab(() => {
  const root = fullScreenPanel('ShopPanel', 0x54303a);
  const counter = pin(new Node('counter', { width: 720, height: COUNTER }), { bottom: 0 });
  const seller = marketStall(root, counter);
  // The stall needs the counter node as an argument, yet the counter must be drawn over it, so it
  // is created before the stall and attached after.
  root.attach(counter);
  sprite(counter, kitPicture('panel'), { width: 760, height: COUNTER + 200, top: -8 });
  const sign = sprite(counter, picture('ui', 'hero/leaf'), { left: 32, top: -56, width: 186, height: 70 }).node;
  text(sign, 'ribbon', '集 市', { size: 34, y: 3 });

  // Turns a distance from the counter's upper edge into a y from its middle: `half - 56` is 452,
  // which lies 56 below the edge at 508.
  const half = COUNTER / 2;
  sectionTitle(counter, 'gem', '钻石区', half - 56);
  const videoTipNode = put(counter, new Node('videoTip'), { y: half - 146 });
  // Two cells and one gap of 10 make a row.
  const videoList = grid(counter, { width: 2 * GEMS.width + 10, gap: 10, top: 224 });
  sectionTitle(counter, 'bag', '物资区', half - 561);
  text(counter, 'note', '物资刷新剩余', { left: 206, y: half - 561 });
  const time = text(counter, 'heading', '', { left: 346, y: half - 561, size: 27, color: Ink.link });
  smallButton(counter, '立即刷新', {
    name: 'refresh',
    glaze: 'violet',
    width: 218,
    left: 462,
    top: 516,
    isGuarded: true,
    press: () => panel.onPressedRefreshBtn(),
  }).label.size = 27;
  // Three cells with two gaps of 8, hence the 16.
  const gemList = grid(counter, { width: 3 * GOODS.width + 16, gap: 8, top: 608 });

  const top = pin(put(root, new Node('top', { width: 720, height: 112 })), { top: 0 });
  const gems = gemPurse(top, { left: 24, y: 4 });
  closeButton(top, { x: 304, y: 0 });
  const panel = root.add(ShopPanel, {
    videoSpecialPrefab: specialOffer,
    videoCommodityPrefab: offer,
    gemCommodityPrefab: goods,
    videoTipNode,
    videoList,
    gemList,
    cdTimerLabel: time.node.add(TimerLabel, { timerLabel: time }),
    gemNumLabel: gems.amount,
    seller,
  });
  return root;
});
