// Cells of the market: offers for videos, and goods for gems.
import { ShopGemItem } from '../../../activities/shop/ShopGemItem';
import { ShopVideoItem } from '../../../activities/shop/ShopVideoItem';
import { Node } from '../../../engine/node';
import { badge, bar, cell, glazes, Ink, icon, pressable, put, smallButton, sprite, text } from '../../../ui/kit';
import { TimerLabel } from '../../../ui/widgets/TimerLabel';
import { roundBox } from './fullScreenPanel';
import { rays } from './scenePanel';

/**
 * Builds market cells from layered plates and connects them to the shop components. Both kinds of
 * video offer share the same parts and the same component, and the large one adds a title and a
 * progress bar. Plates are added from back to front, so the rim has to come before the plates that
 * cover its middle. Press handlers refer to a component that is created after the buttons, which
 * works because they run only on a press.
 */
const Violet = { lip: 0x7f57c4, rim: 0xb288ec, paper: 0xdcc4fb };
const Shine = { edge: 0xe58f2a, light: 0xffe066 };
const USED = 0xecdcbc;
const BUTTON = 180;

export const GEMS = { width: 315, height: 136 };
const VIDEOS = { width: 640, height: 140 };
export const GOODS = { width: 208, height: 184 };

/** Bright border of offers that can be taken now. */
function rimOf(node: Node, radius: number): Node {
  // Reads the node's size, so that must be set before. The edge reaches 5 beyond the cell and the
  // light 2, which shows as 3 units of orange around 2 of yellow.
  const { width, height } = node;
  const rim = put(node, new Node('rim'));
  roundBox(rim, Shine.edge, radius + 4, { width: width + 10, height: height + 10 });
  roundBox(rim, Shine.light, radius + 2, { width: width + 4, height: height + 4 });
  return rim;
}

interface OfferPlaces {
  /** Middle of the picture, from the cell's left edge. */
  x: number;
  button: { left: number; top: number };
  /** Middle of the note below. */
  line: number;
}

function offerParts(node: Node, { x, button, line }: OfferPlaces, rim: Node) {
  // Places are given from the cell's left edge, but x counts from its centre. In the large cell,
  // 72 becomes 72 - 320 = -248.
  const left = x - node.width / 2;
  // Centre of the button, for the countdown plate that takes the same place. In the large cell it
  // is 444 + 90 - 320 = 214.
  const middle = button.left + BUTTON / 2 - node.width / 2;
  const reward = put(node, new Node('reward', { width: 112, height: 120 }), { x: left });
  const iconNode = sprite(reward, undefined, { y: 10 });
  const rewardCount = text(reward, 'wallet', '', { y: -42, size: 32 });
  pressable(reward, () => logic.onPressedReward());
  const cdTimeNode = roundBox(node, USED, 22, { width: 168, height: 60, x: middle, top: button.top + 12 });
  const time = text(cdTimeNode, 'heading', '', { size: 30, color: Ink.note });
  // Both buttons share this place, so only one of them should be visible at a time.
  const place = { ...button, width: BUTTON };
  const claim = smallButton(node, '领 取', { name: 'claim', ...place, press: () => logic.onPressedRewardBtn() });
  const watch = smallButton(node, '加次数', {
    name: 'watch',
    ...place,
    glaze: 'violet',
    isGuarded: true,
    press: () => logic.onPressedVideoBtn(),
  });
  watch.label.size = 27;
  const leftRewardTime = text(node, 'note', '', { x: line - node.width / 2, y: -node.height / 2 + 26, size: 21 });
  const logic = node.add(ShopVideoItem, {
    iconNode,
    rewardCount,
    leftRewardTime,
    Btn_reward: claim,
    Btn_reward_red: badge(claim.node),
    Btn_normal: watch,
    cdTimeNode,
    cdTimerLabel: cdTimeNode.add(TimerLabel, { timerLabel: time }),
    rim,
  });
  return logic;
}

export function specialOffer(): Node {
  const node = new Node('ShopSpecialVideoItem', VIDEOS);
  const { width } = VIDEOS;
  const rim = rimOf(node, 28);
  // The three plates make the raised look: 8 units of lip show below the rim, and the paper is
  // inset by 8 on all sides of the rim.
  roundBox(node, Violet.lip, 28, { ...VIDEOS, top: 0 });
  roundBox(node, Violet.rim, 28, { width, height: 132, top: 0 });
  roundBox(node, Violet.paper, 22, { width: width - 16, height: 116, top: 8 });
  rays(node, { size: 0.95, seconds: 20, x: 72 - width / 2, y: 4 });
  const title = text(node, 'note', '', { left: 136, top: 14, width: 304, height: 34, size: 24, color: glazes.violet });
  const progress = bar(node, { fill: 'honey', width: 298, left: 136, top: 50 });
  const logic = offerParts(node, { x: 72, button: { left: 444, top: 26 }, line: 285 }, rim);
  logic.leftRewardTime.node.color = glazes.violet;
  // These fields belong only to the large cell, so they are set after the component was added.
  // Code that runs during the adding can't use them yet.
  return Object.assign(logic, { titleTime: title, progressBar: progress.bar, progressLabel: progress.label }).node;
}

export function offer(): Node {
  const node = new Node('ShopVideoItem', GEMS);
  const rim = rimOf(node, 24);
  put(node, cell(GEMS));
  // In this cell the note is centred under the button: 214 is the button's left edge of 124 plus
  // half its width.
  return offerParts(node, { x: 62, button: { left: 124, top: 8 }, line: 214 }, rim).node;
}

function soldPlate(node: Node): Node {
  const sold = put(node, new Node('sold'), { y: -46 });
  sold.angle = 10;
  roundBox(sold, Ink.outline, 18, { width: 146, height: 60 });
  roundBox(sold, 0xa2958f, 13, { width: 136, height: 50 });
  // Shorter by 8 and raised by 4, so its upper edge meets that of the plate behind and the darker
  // colour shows only below.
  roundBox(sold, 0xc8bdb6, 13, { width: 136, height: 42, y: 4 });
  text(sold, 'smallButton', '已购买', { y: 4, size: 28, outline: glazes.stone });
  return sold;
}

export function goods(): Node {
  const node = new Node('ShopGemItem', GOODS);
  put(node, cell(GOODS));
  // Added before the icon and the button, so it tints the cell but not them. It stops 7 units
  // above the lower edge.
  const mask = roundBox(node, USED, 24, { width: GOODS.width, height: GOODS.height - 7, top: 0 });
  mask.opacity = 170;
  const iconNode = put(node, new Node('icon'), { y: 44 });
  iconNode.scale = 0.74;
  const buyBtn = smallButton(node, '', {
    name: 'buy',
    glaze: 'leaf',
    icon: 'gem',
    width: 184,
    top: 94,
    isGuarded: true,
    press: () => logic.onPressedBtn(),
  });
  // The sold plate is created here, after everything else, so it lies on top.
  const logic = node.add(ShopGemItem, { iconNode, buyBtn, mask, purchasedTip: soldPlate(node) });
  return node;
}

export function sectionTitle(parent: Node, shown: string, words: string, y: number): void {
  // The icon is placed from the centre and the words from the left edge. Both line up only in a
  // parent 720 wide, where the icon's middle is 66 from the edge and its right side at 89, just
  // before the words at 98.
  icon(parent, shown, 46, { x: 66 - 360, y });
  text(parent, 'heading', words, { left: 98, y, size: 30 });
}
