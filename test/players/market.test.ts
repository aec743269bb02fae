import { expect, test } from 'vitest';
import { Utils } from '../../src/core/Utils';
import { enter, start } from '../start';
import { Customer } from './Customer';

const items = () => Utils.getRootModel('ItemMgr')!;

const HALF_TO_MIDNIGHT = new Date(2026, 0, 5, 23, 30).getTime();

async function goShopping(now?: number) {
  const play = await start({ storage: { yinsi_agree: 'true' }, ...(now && { now }) });
  await enter(play, 'main');
  items().addItem('gem', 9000);
  const customer = new Customer(play);
  await customer.enter('BtnShop', '钻石区');
  return { play, customer };
}

test('by taps alone somebody takes each offer of the market, and buys all that lies there', async () => {
  const { play, customer } = await goShopping();
  const gems = items().getItemQuantity('gem');
  for (const offer of customer.offers) await customer.takeOffer(offer);
  expect(items().getItemQuantity('gem') - gems).toBe(10 + 70 + 25 + 10 + 5);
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
  await customer.buy(customer.goods[5]!);
  await play.later(30 * 60);
  await play.until(() => !customer.goods[5]!.purchasedTip.running, 5);
  expect([free().Btn_reward.node.running, free().leftRewardTime.text]).toEqual([true, '今日剩余次数：6']);

  const gems = items().getItemQuantity('gem');
  const price = Number(customer.goods[5]!.buyBtn.text);
  await customer.buy(customer.goods[5]!);
  expect(gems - items().getItemQuantity('gem')).toBe(price);
  expect(play.errors()).toEqual([]);
});
