/*
 * Runs the wallet through a refused payment, an exchange and a reset, and compares balances and
 * failure messages after each step.
 */
import { expect, test, vi } from 'vitest';
import { startTestGame } from '../../test/help/testGame';
import { Define } from '../core/Define';
import { classesOfItems } from './items.names';

test("a payment that can't be made in full takes nothing, and gems can be exchanged for coins", async () => {
  const { Economic } = classesOfItems;
  const game = await startTestGame({}, { Economic });
  const wallet = game.get('Economic');
  const balance = () => [wallet.getResource('coin'), wallet.getResource('gem')];
  expect([balance(), wallet.isUntouched]).toEqual([[0, 0], true]);
  wallet.obtain({ coin: 500, gem: 60, wood: 7 });
  const fail = vi.fn();

  // The 100 coins are taken first and returned when 70 gems turn out to exceed 60. Wood isn't a
  // currency, so its balance is 0 and even 1 is too much.
  wallet.pay({ coin: 100, gem: 70 }, { fail });
  wallet.pay({ wood: 1 }, { fail });
  expect([balance(), fail.mock.calls]).toEqual([
    [500, 60],
    [['gem'], ['wood']],
  ]);
  expect([wallet.canPay({}), wallet.canPay(), wallet.canPay({ coin: 501 })]).toEqual([true, false, false]);

  const [, tier] = Define.EXCHANGE_COIN_CONFIG;
  wallet.exchangeCoin(tier!, { fail });
  wallet.exchangeCoin(tier!, { fail });
  // The first exchange costs 50 gems and yields 55 × 276 coins; the 10 gems left don't pay for a
  // second.
  expect([balance(), fail.mock.lastCall]).toEqual([[500 + 55 * 276, 10], ['钻石不足']]);

  wallet.clearAll();
  expect([balance(), wallet.isUntouched]).toEqual([[0, 0], false]);
});
