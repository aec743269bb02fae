/*
 * Plays a customer at the market and at the chests, and compares what the panels show with what
 * the item quantities say. The market tests begin with goShopping, which starts a game in the
 * village, adds gems and opens the market; the chest tests add keys themselves where they need
 * them. From then on a Customer does the shopping, mixed with direct taps for details such as
 * arrows and messages. Time matters in several tests, so they move the clock on instead of setting
 * counters.
 */
import { expect, test } from 'vitest';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { screen } from '../../src/engine/screen';
import { CommonItemIcon } from '../../src/ui/icons/CommonItemIcon';
import { enter, start } from '../start';
import { Customer } from './Customer';

const items = () => Utils.getRootModel('ItemMgr')!;

/**
 * Local time, so that the 30 * 60 seconds that the test adds later lead past midnight.
 */
const HALF_TO_MIDNIGHT = new Date(2026, 0, 5, 23, 30).getTime();

/**
 * Without an argument, the spread adds no key at all, so start gets no time instead of an
 * undefined one.
 */
async function goShopping(now?: number) {
  const play = await start({ storage: { yinsi_agree: 'true' }, ...(now && { now }) });
  await enter(play, 'main');
  items().addItem('gem', 9000);
  const customer = new Customer(play);
  await customer.enter('BtnShop', '钻石区');
  return { play, customer };
}

test('each offer of the market can be taken and all goods bought, by taps alone', async () => {
  const { play, customer } = await goShopping();
  const gems = items().getItemQuantity('gem');
  await play.tap(customer.offers[1]!.iconNode.node);
  await play.until(() => play.sees('道具详情'), 3);
  await customer.leave('ItemInfoPanel');
  for (const offer of customer.offers) await customer.takeOffer(offer);
  // Measured before the first purchase, because buying goods spends gems again: the five offers
  // together must add 120.
  expect(items().getItemQuantity('gem') - gems).toBe(10 + 70 + 25 + 10 + 5);
  // After one use each, the first offer shows no countdown, while the other four do.
  expect(customer.offers.map(({ cdTimeNode }) => cdTimeNode.running)).toEqual([false, true, true, true, true]);

  for (const good of customer.goods) await customer.buy(good);
  expect(customer.goods.every(({ purchasedTip }) => purchasedTip.running)).toBe(true);
  await play.tap('立即刷新');
  await play.until(() => play.sees('物资已刷新'), 5);
  expect(customer.goods.some(({ purchasedTip }) => purchasedTip.running)).toBe(false);
  await customer.leave('ShopPanel');
  expect(play.errors()).toEqual([]);
});

test('at midnight the open market shows the new day, and sells what it shows', async () => {
  const { play, customer } = await goShopping(HALF_TO_MIDNIGHT);
  const free = () => customer.offers.at(-1)!;
  await customer.takeOffer(free());
  // The sold mark on this item is what the test watches: it disappears when the goods of the new
  // day arrive.
  await customer.buy(customer.goods[5]!);
  await play.later(30 * 60);
  await play.until(() => !customer.goods[5]!.purchasedTip.running, 5);
  expect([free().Btn_reward.node.running, free().leftRewardTime.text]).toEqual([true, '今日剩余次数：6']);

  const gems = items().getItemQuantity('gem');
  // The price is read from the button after the change of day, so the purchase fails the test if
  // the panel shows one item and sells another.
  const price = Number(customer.goods[5]!.buyBtn.text);
  await customer.buy(customer.goods[5]!);
  expect(gems - items().getItemQuantity('gem')).toBe(price);
  expect(play.errors()).toEqual([]);
});

test('opening the market repeatedly leaves no listeners behind', async () => {
  const { play, customer } = await goShopping();
  await customer.leave('ShopPanel');
  // Counted after a first complete visit, so listeners that are registered once and stay don't
  // matter; three more visits, an hour apart, must not add to them.
  const listeners = GlobalEvent.count;
  for (let visit = 0; visit < 3; visit++) {
    await play.later(3600);
    await customer.enter('BtnShop', '钻石区');
    await customer.leave('ShopPanel');
  }
  expect(GlobalEvent.count).toBe(listeners);
});

test('both chests open for free, for one key and for ten keys, by taps alone', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  items().addItems([
    { id: 'boxKey', quantity: 11 },
    { id: 'superBoxKey', quantity: 11 },
  ]);
  const calls: unknown[] = [];
  GlobalEvent.on('TREASURE_BOX_OPENED', (type, draws) => calls.push(`${type} ${draws}`), calls);
  const customer = new Customer(play);
  await customer.enter('BtnChest', '远古宝箱');
  // The order uses up the keys exactly: the free draw costs none, then ten and one make 11. The
  // second chest therefore has no key left when the test asks for the message about missing keys
  // below.
  const ways = ['免 费', '抽 10 次', '抽 1 次'];
  for (const words of ways) await customer.openChest(words);
  await play.tap('arrowRight');
  await play.seconds(0.5);
  for (const words of ways) await customer.openChest(words);
  expect(calls).toEqual(['normal 1', 'normal 10', 'normal 1', 'super 1', 'super 10', 'super 1']);
  expect(play.sees('冷却中')).toBe(true);

  // Without keys, the panel says so and stays unchanged.
  await play.tap('抽 1 次');
  await play.until(() => play.sees('高级钥匙不足'), 1);
  await play.tap('冷却中');
  await play.until(() => play.sees('宝箱还没有准备好'), 1);
  await customer.leave('TreasureBoxPanel');
  expect(play.errors()).toEqual([]);
});

test('a tap shows the contents of a chest at once, the next one closes them, and further ones spend no key', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  items().addItem('boxKey', 11);
  await new Customer(play).enter('BtnChest', '远古宝箱');
  const middle = { x: screen.width / 2, y: screen.height / 2 };
  const icons = () => play.find('itemList')!.getAllBelow(CommonItemIcon);
  await play.tap('抽 10 次');
  await play.seconds(0.3);
  // After 0.3 seconds the ten icons exist but still have scale 0, which proves that the tap below,
  // and not the passing time, makes them appear.
  expect(icons().map(({ node }) => node.scaleX)).toEqual(Array(10).fill(0));
  await play.tap(middle);
  expect(icons().filter(({ node }) => node.scaleX > 0.9)).toHaveLength(10);
  expect(play.sees('抽 10 次')).toBe(false);
  await play.tap(middle);
  expect(play.sees('抽 10 次')).toBe(true);
  await play.seconds(1.5);
  expect(icons()).toEqual([]);
  // With the contents gone, a tap in the middle must not draw again: of 11 keys, ten are spent and
  // one remains.
  await play.tap(middle);
  expect(items().getItemQuantity('boxKey')).toBe(1);
});

test('the red dots on the market and the chests show whether something is free', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  const points = () => ['BtnShop', 'BtnChest'].map((button) => play.find(button)!.find('badge')!.active);
  const customer = new Customer(play);
  expect(points()).toEqual([true, true]);

  await customer.enter('BtnShop', '钻石区');
  await customer.takeOffer(customer.offers.at(-1)!);
  await customer.leave('ShopPanel');
  expect(points()).toEqual([false, true]);
  await customer.enter('BtnChest', '远古宝箱');
  await play.tap('arrowRight');
  await play.seconds(0.5);
  // Taking the free draw of the second chest is enough to turn off the dot on the chest button.
  await customer.openChest('免 费');
  await customer.leave('TreasureBoxPanel');
  expect(points()).toEqual([false, false]);

  items().addItem('boxKey', 1);
  // The wait brings back the dot of the market. The chest's dot comes from the key alone, as it
  // goes out again once the key is deducted.
  await play.seconds(301);
  expect(points()).toEqual([true, true]);
  items().deductItem('boxKey', 1);
  expect(points()).toEqual([true, false]);
});
