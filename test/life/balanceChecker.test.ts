/*
 * Plays one village through two visits of the balance checker, where `begin` and `end` enclose
 * what happens in a visit. Items added through `ItemMgr` must pass unnoticed, while changes made
 * directly in the warehouse, or between visits, must be reported.
 */
import { expect, test } from 'vitest';
import { Utils } from '../../src/core/Utils';
import { enter, start } from '../start';
import { BalanceChecker } from './BalanceChecker';

test('the balance checker reports doubled or lost items and lowered levels, and nothing else', async () => {
  await enter(await start({ storage: { yinsi_agree: 'true' } }), 'main');
  const balanceChecker = new BalanceChecker();
  const adventure = Utils.getRootModel('AdventureMgr')!;
  const warehouse = Utils.getRootModel('WarehouseMgr')!;
  adventure.curr_stage = 3;

  balanceChecker.begin();
  Utils.getRootModel('ItemMgr')!.addItems([
    { id: 'm_iron_1', quantity: 3 },
    { id: 'coin', quantity: 50 },
    { id: 'equipment', quantity: 1, params: 'swoRD_IROn_1' },
  ]);
  balanceChecker.end();
  balanceChecker.begin();
  expect(balanceChecker.problems).toEqual([]);

  // Bypasses `ItemMgr`, so the stock rises to 6 while only 3 are accounted for.
  warehouse.addItem('m_iron_1', 3);
  balanceChecker.end();
  // `splice(0)` also empties the list, so the last check sees new problems only.
  expect(balanceChecker.problems.splice(0)).toEqual(['m_iron_1: should be 3, but is 6']);

  adventure.curr_stage = 2;
  warehouse.deductItem('m_iron_1', 6);
  balanceChecker.begin();
  expect(balanceChecker.problems).toEqual([
    'm_iron_1: 3 at the end of the last visit, now 0',
    'stage: level 3 at the end of the last visit, now 2',
  ]);
});
