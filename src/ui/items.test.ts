// Item icons and reward panels, with their real prefabs and pictures.
import { beforeEach, expect, test } from 'vitest';
import { HeadlessMachine } from '../../test/driver/headless';
import { Play } from '../../test/driver/Play';
import { startTestGame } from '../../test/help/testGame';
import { BundleName, IconType } from '../core/GameEnum';
import { GlobalEvent } from '../core/GlobalEvent';
import type { ItemRecord } from '../core/helpers/lists';
import { Utils } from '../core/Utils';
import { getAsset, registerBundle } from '../engine/bundles';
import { Component } from '../engine/component';
import { director } from '../engine/director';
import { nodeAt } from '../engine/input';
import { named } from '../engine/names';
import type { Node } from '../engine/node';
import { Sprite } from '../engine/visuals/Sprite';
import { Button } from '../engine/widgets/Button';
import { itemHandlers } from '../items/handlers';
import { ItemMgr } from '../items/ItemMgr';
import { classesOfItems } from '../items/items.names';
import { AssetMgr } from './AssetMgr';
import type { CommonBagItemIcon } from './icons/CommonBagItemIcon';
import type { CommonUseItemWidth } from './icons/CommonUseItemWidth';
import { IconHelper } from './icons/IconHelper';
import { CommonItemFloatAnim } from './rewards/CommonItemFloatAnim';
import { CommonItemFlyAnim } from './rewards/CommonItemFlyAnim';
import { UiMgr } from './UiMgr';

/**
 * Equipment is a single item id whose params say which piece is meant, so this key goes with the
 * `equipment` items below. The details test expects 火之剑 with attack 480 for it.
 */
const SWORD = 'SWoRd_firE_1';
/**
 * Has to equal the number of prefabs that `IconHelper` ends up with. If it is too high, the wait
 * in `beforeEach` can't succeed; if it is too low, tests can start before the last prefab is
 * there.
 */
const KINDS_OF_ICONS = 6;

let play: Play;
let items: ItemMgr;
/**
 * Items announced by `ITEM_ADD`, in order. `beforeEach` replaces the array, so nothing carries
 * over between tests.
 */
let granted: ItemRecord[];
/**
 * Requests stay here unanswered until a test ends the "video" itself by calling `success` or
 * `fail` on one of them.
 */
let videos: { rewardScene: string; success: () => void; fail: (message: string) => void }[];

/**
 * No video is played: the request is just stored in `videos`, which lets a test answer late, or
 * after the panel has closed.
 */
class ExtraRewardMgr extends Component {
  getExtraReward = (request: (typeof videos)[number]) => videos.push(request);
}

/**
 * Limits loading to the bundles that `beforeEach` registers.
 */
class TwoBundles extends AssetMgr {
  override nessaseryBundleList = ['start', BundleName.UI];
  override delayLoadBundleList = ['start'];
}

// The order matters: the bundles are registered before the game starts and asks for them, and the
// listener needs the `ItemMgr` of the started game.
beforeEach(async () => {
  granted = [];
  videos = [];
  registerBundle('start', () => import('../content/start'));
  registerBundle('ui', () => import('../content/ui'));
  const { Economic, WarehouseMgr, EquipmentMgr } = classesOfItems;
  const managers = {
    Economic,
    WarehouseMgr,
    EquipmentMgr,
    ...named({ AssetMgr: TwoBundles, IconHelper, ExtraRewardMgr }),
  };
  const game = await startTestGame({}, { ItemMgr: [ItemMgr, ...itemHandlers], ...managers });
  items = game.get('ItemMgr');
  GlobalEvent.on('ITEM_ADD', (item) => granted.push(item), items);
  play = new Play(new HeadlessMachine(game.host));
  // `show` calls `getIcon` without waiting and relies on a result, so the prefabs must be loaded
  // before a test begins.
  await play.until(() => Utils.getRootModel('IconHelper')?._prefabList.size === KINDS_OF_ICONS);
});

/**
 * Lets panels finish opening or closing, then fails the test if the game has reported errors, so
 * each call is a check as well as a pause.
 */
const settled = async () => {
  await play.seconds(0.4);
  expect(play.errors()).toEqual([]);
};

/**
 * The record overrides the default of 0 wood. An icon that already has a parent isn't mounted
 * again, and the four frames give its pictures time to appear.
 */
async function show(type: IconType, record: object) {
  const icon = Utils.getRootModel('IconHelper')!.getIcon(type, { id: 'wood', quantity: 0, ...record })!;
  if (!icon.node.parent) play.mount(icon.node);
  await play.frames(4);
  return icon;
}

/** Whether a touch at this point reaches the panel. The default point is outside its frame. */
const catches = (panel: Node, at = { x: 20, y: 20 }) => nodeAt(at)?.pathToRoot.includes(panel) ?? false;

/**
 * Names of the pictures that can be seen: sprites on inactive nodes and sprites without a picture
 * add nothing to the list.
 */
const picturesIn = (node: Node) =>
  node.getAllBelow(Sprite).flatMap((sprite) => (sprite.node.running && sprite.picture ? sprite.picture.name : []));

// Common icons shorten 25000 to 2.5万, and bag icons show 1500 in full but 15000 as 1.5万. Costs in
// wood show the stock before the price, costs in coins the price alone. In the wide cost icon, 0
// means free and -1 hides the text.
test.each([
  ['COMMON_ITEM', { id: 'coin', quantity: 25000 }, ['2.5万']],
  ['COMMON_ITEM', { quantity: 0 }, []],
  ['COMMON_ITEM', { quantity: 3, params: 'a;1|isInfinite;1' }, ['∞']],
  ['COMMON_ITEM', { quantity: 3, tag: 'limit' }, ['限定！', '3']],
  ['COMMON_BAG_ITEM', { quantity: 1500 }, ['1500']],
  ['COMMON_BAG_ITEM', { quantity: 15000 }, ['1.5万']],
  ['COMMON_BAG_ITEM', { id: 'equipment', params: SWORD, equipId: 'e_1', level: 7 }, ['lv 7']],
  ['COMMON_USE_ITEM', { quantity: 20 }, ['12', '/', '20']],
  ['COMMON_USE_ITEM', { id: 'coin', quantity: 20 }, ['20']],
  ['COMMON_USE_ITEM_WIDTH', { quantity: 20 }, ['12', '/20']],
  ['COMMON_USE_ITEM_WIDTH', { id: 'coin', quantity: 20 }, ['20']],
  ['COMMON_USE_ITEM_WIDTH', { quantity: 0 }, ['免费']],
  ['COMMON_USE_ITEM_WIDTH', { quantity: -1 }, []],
] as const)('the icon %s of %o shows %o', async (type, record, texts) => {
  // The 12 wood are the stock that the cost icons show before the slash, as in 12/20.
  items.addItems([
    { id: 'wood', quantity: 12 },
    { id: 'equipment', quantity: 1, params: SWORD },
  ]);
  const icon = await show(IconType[type], record);
  expect(play.texts()).toEqual(texts);
  // A free cost is the one case without an item picture. A quantity of -1 loses its text but keeps
  // the picture.
  const isPictured = !(type === 'COMMON_USE_ITEM_WIDTH' && record.quantity === 0);
  // Backgrounds are left out, since one of them could be visible while the item's own picture is
  // missing.
  expect(picturesIn(icon.node).some((name) => name.startsWith('icon/') && !name.includes('/bg/'))).toBe(isPictured);
  expect(play.errors()).toEqual([]);
});

test('a reused item icon shows nothing of its previous item, and ignores events while it is in the pool', async () => {
  items.addItem('equipment', 1, SWORD);
  const bag = await show(IconType.COMMON_BAG_ITEM, { id: 'equipment', params: SWORD, equipId: 'e_1', level: 7 });
  expect(picturesIn(bag.node)).toContain('glow/halo');
  // The style and the scale are changed on purpose before the icon goes back to the pool, to prove
  // that reuse resets them.
  (bag as CommonBagItemIcon).activeSytle();
  bag.node.scale = 0.5;
  bag.removeSelf();
  const again = await show(IconType.COMMON_BAG_ITEM, { quantity: 5 });
  expect(again).toBe(bag);
  // The exact list matters: the halo and the sword's pictures must be gone, not merely covered by
  // the new ones.
  expect(picturesIn(again.node)).toEqual(['icon/bg/icon_bg_grey', 'icon/common/wood']);
  expect(again.node.scaleX).toBe(1);
  again.removeSelf();

  const cost = await show(IconType.COMMON_USE_ITEM, { quantity: 20 });
  // A visible cost icon follows the stock. Once removed it must not: the next 10 wood arrive while
  // it is in the pool, and it then has to show 0/1 for gems, not 40.
  items.addItem('wood', 30);
  expect(play.sees('30')).toBe(true);
  cost.removeSelf();
  items.addItem('wood', 10);
  await show(IconType.COMMON_USE_ITEM, { id: 'gem', quantity: 1 });
  expect(play.texts()).toEqual(['0', '/', '1']);

  const tooDear = await show(IconType.COMMON_USE_ITEM_WIDTH, { id: 'coin', quantity: 20 });
  // The label's node is kept because the pool hands out the same icon again. No coins against a
  // price of 20 gives the warning color; 40 wood against 20 must clear it.
  const { node } = (tooDear as CommonUseItemWidth).amountLabel;
  const red = node.color;
  tooDear.removeSelf();
  await show(IconType.COMMON_USE_ITEM_WIDTH, { quantity: 20 });
  expect(node.color).not.toBe(red);
});

test('the reward panel adds up equal items, and only its button confirms, after the panel has closed', async () => {
  const calls: string[] = [];
  // The two coin entries add up to 200, although one has empty params and the other none.
  const open = (more = {}) =>
    UiMgr.openPanel('CommonRewardPanel', {
      itemList: [
        { id: 'coin', quantity: 100 },
        { id: 'gem', quantity: 50 },
        { id: 'coin', quantity: 100, params: '' },
        { id: 'equipment', quantity: 1, params: SWORD },
      ],
      confirmCallback: () => calls.push(`confirmed, ${UiMgr.isUiOpened('CommonRewardPanel') ? 'closing' : 'closed'}`),
      ...more,
    });
  open();
  await settled();
  const panel = director.root.find('CommonRewardPanel')!;
  expect(play.texts()).toEqual(['获得奖励', '200', '50', '1', '确定']);
  expect(picturesIn(panel)).toContain('glow/halo');
  await play.tap('200');
  await settled();
  expect(play.sees('道具详情')).toBe(true);
  expect(director.root.find('ItemInfoPanel')!.zIndex).toBe(1101);
  // Closing the panel from outside doesn't count as confirming, so `calls` stays empty.
  GlobalEvent.emit('HIDE_ALL_UI_PANEL');
  await settled();
  expect(calls).toEqual([]);

  // What is granted comes from `rewardConfig`, not from the displayed items, so the two differ
  // here. `panel` is still used afterwards, as the same node is opened again.
  open({ isPlayFlyAnim: true, needClaim: true, rewardConfig: 'gem;5|wood;2' });
  await settled();
  // A second opening must not leave the halo of the first one beside its own.
  expect(picturesIn(panel).filter((name) => name === 'glow/halo')).toHaveLength(1);
  await play.tap('确定');
  // The second tap comes while the first is being carried out. It must not grant or confirm again,
  // which the exact list in `granted` and the single entry in `calls` show.
  await play.tap('确定');
  await play.seconds(0.5);
  expect(granted).toEqual([]);
  // The last child of the layer is one of the flying icons. Neither at its place nor beside the
  // frame may the panel take touches during the flight.
  const flying = panel.find('animLayer')!.children.at(-1)!;
  expect([catches(panel), catches(panel, flying.toScreen())]).toEqual([false, false]);
  // The counters add the reward when the icons arrive.
  expect(play.texts().slice(0, 2)).toEqual(['0', '0']);
  await play.seconds(0.4);
  expect(Number(play.texts()[0])).toBeGreaterThan(0);
  await play.seconds(0.6);
  expect(granted).toMatchObject([
    { id: 'gem', quantity: 5 },
    { id: 'wood', quantity: 2 },
  ]);
  expect(calls).toHaveLength(1);

  open({ itemList: undefined, titleLabel: '材料返还', isShowConfirmBtn: false });
  await settled();
  expect(play.texts()).toEqual(['材料返还']);
  // The flight made the panel let touches through. Opened again, it has to catch them and be fully
  // opaque, even without items or a button.
  expect([catches(panel), panel.opacity]).toEqual([true, 255]);
});

// Both ways cut the flight short. The reward must not depend on the animation reaching its end.
test.each<[how: string, remove: () => unknown]>([
  ['is closed', () => GlobalEvent.emit('HIDE_ALL_UI_PANEL')],
  ['is removed with its scene', () => director.root.find('CommonRewardPanel')!.destroy()],
])('a confirmed reward is granted even if the panel %s while its icons fly', async (_, remove) => {
  let confirmed = 0;
  const reward = { itemList: [{ id: 'coin', quantity: 100 }], needClaim: true, rewardConfig: 'coin;100' };
  UiMgr.openPanel('CommonRewardPanel', { ...reward, isPlayFlyAnim: true, confirmCallback: () => confirmed++ });
  await settled();
  await play.tap('确定');
  // The icons are still on their way: in the test above, nothing has been granted even 0.5 seconds
  // after the taps.
  await play.seconds(0.3);
  await remove();
  await play.seconds(2);
  // Exactly one each: the reward is neither lost with the panel nor granted a second time by the
  // interrupted flight.
  expect([granted.length, confirmed]).toEqual([1, 1]);
  expect(play.errors()).toEqual([]);
});

test('a reward that is confirmed while its panel is closing is granted, and the panel closes', async () => {
  const reward = { itemList: [{ id: 'coin', quantity: 100 }], needClaim: true, rewardConfig: 'coin;100' };
  UiMgr.openPanel('CommonRewardPanel', { ...reward, isPlayFlyAnim: true });
  await settled();
  const button = play.find('确定')!.toScreen();
  // The finger goes down while the panel is open and up after closing has begun, so the click
  // reaches a panel that is already on its way out.
  play.machine.touch('begin', button, 1);
  await play.frames(1);
  GlobalEvent.emit('HIDE_ALL_UI_PANEL');
  play.machine.touch('end', button, 1);
  await play.seconds(2);
  expect([granted.length, UiMgr.isUiOpened('CommonRewardPanel')]).toEqual([1, false]);
});

test.each([undefined, '(当日内可随时在签到页面来进行额外领取)'])(
  "a second tap after confirming a reward doesn't hit the video button for another one: %s",
  async (tip) => {
    const itemList = [{ id: 'gem', quantity: 5 }];
    // Height on the screen of a button's lower (-1) or upper (1) edge. The words are on a label
    // inside the button, so the search climbs to the node that has the `Button`.
    const edge = (words: string, side: number) => {
      const button = play.find(words)!.pathToRoot.find((node) => node.get(Button))!;
      return button.toScreen({ x: 0, y: (side * button.height) / 2 }).y;
    };
    UiMgr.openPanel('CommonRewardPanel', { itemList });
    await settled();
    const confirmed = edge('确定', -1);
    await play.tap('确定');
    await settled();
    UiMgr.openPanel('DoubleRewardPanel', { itemList, rewardScene: 'double_daily_sign', ...(tip && { tip }) });
    await settled();
    // The upper edge of the video button lies below the lower edge of the earlier confirm button,
    // so the two areas can't overlap, with or without a tip.
    expect(edge('领 取', 1)).toBeLessThan(confirmed);
    await play.tap('稍后领取');
    await settled();
  },
);

test('a second reward needs a video, and a failed video can be repeated', async () => {
  let rewards = 0;
  const offer = { itemList: [{ id: 'gem', quantity: 5 }], rewardScene: 'double_daily_sign' };
  const open = () => UiMgr.openPanel('DoubleRewardPanel', { ...offer, confirmCallback: () => rewards++ });
  open();
  await settled();
  await play.tap('领 取');
  expect(videos).toMatchObject([{ rewardScene: 'double_daily_sign' }]);
  // A failure shows its message and leaves the panel usable, so the next tap makes a second
  // request.
  videos[0]!.fail('视频未播放完成');
  await settled();
  expect(play.sees('视频未播放完成')).toBe(true);
  await play.tap('领 取');
  videos[1]!.success();
  // The reward comes at once with the video's success, and the closing that follows must not add
  // another.
  expect(rewards).toBe(1);
  await settled();
  expect([rewards, UiMgr.isUiOpened('DoubleRewardPanel')]).toEqual([1, false]);

  open();
  await settled();
  await play.tap('领 取');
  await play.tap('稍后领取');
  await settled();
  // The panel was declined while the video was still pending. Its late success counts all the
  // same.
  videos[2]!.success();
  expect(rewards).toBe(2);
});

test('the details of equipment show its attributes at level 1', async () => {
  // The item's level 9 is ignored here: the expected attack of 480 belongs to level 1.
  UiMgr.openPanel('ItemInfoPanel', { iconData: { id: 'equipment', params: SWORD, level: 9 }, zIndex: 1300 });
  await settled();
  expect(director.root.find('ItemInfoPanel')!.zIndex).toBe(1300);
  expect(play.texts()[0]).toBe('装备详情');
  expect(play.sees('火之剑')).toBe(true);
  expect(play.sees('攻击力 480')).toBe(true);
});

test('a gained amount rises and disappears, and an icon flies only if there is one', async () => {
  const make = (name: string) => play.mount(getAsset('ui', `prefabs/${name}`, 'prefab')!());
  let ended = 0;
  const still = make('CommonItemFlyAnim');
  still.need(CommonItemFlyAnim).init({ closeCallback: () => ended++ });
  const flying = make('CommonItemFlyAnim');
  flying.need(CommonItemFlyAnim).init({ iconPath: 'icon/common/popul', closeCallback: () => ended++ });
  const gain = make('CommonItemFloatAnim');
  gain.need(CommonItemFloatAnim).init({ id: 'wood', quantity: 5 }, () => ended++);
  await play.frames(4);
  expect(play.sees('+5')).toBe(true);
  await play.seconds(1.6);
  // Two callbacks came, from the flying icon and the gained amount, and both nodes are gone. The
  // one without `iconPath` neither ended nor moved.
  expect([ended, still.valid, flying.valid, gain.valid]).toEqual([2, true, false, false]);
  expect([still.x, still.y]).toEqual([360, 640]);
});
