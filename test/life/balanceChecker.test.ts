import { expect, test } from 'vitest';
import { Utils } from '../../src/core/Utils';
import { enter, start } from '../start';
import { BalanceChecker } from './BalanceChecker';

test('a ledger notices what is doubled, lost or sunk, and nothing else', async () => {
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
  expect(balanceChecker.troubles).toEqual([]);

  warehouse.addItem('m_iron_1', 3);
  balanceChecker.end();
  expect(balanceChecker.troubles.splice(0)).toEqual(['He should have 3 m_iron_1 and has 6']);

  adventure.curr_stage = 2;
  warehouse.deductItem('m_iron_1', 6);
  balanceChecker.begin();
  expect(balanceChecker.troubles).toEqual(['He left with 3 m_iron_1 and found 0', 'He left stage at 3 and found 2']);
});
