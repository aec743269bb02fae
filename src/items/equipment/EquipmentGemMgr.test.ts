/*
 * Takes one piece of equipment through setting, locking, unlocking and replacing a stone in a
 * single game, so each expected wood balance builds on the steps before it.
 */
import { expect, test } from 'vitest';
import { startTestGame } from '../../../test/help/testGame';
import { itemHandlers } from '../handlers';
import { classesOfItems } from '../items.names';

test('inserting and locking gems costs more wood each time, and a locked slot keeps its gem', async () => {
  const { ItemMgr, WarehouseMgr, EquipmentGemMgr, EquipmentMgr } = classesOfItems;
  const managers = { ItemMgr: [ItemMgr, ...itemHandlers], WarehouseMgr, EquipmentGemMgr, EquipmentMgr };
  const game = await startTestGame({}, managers);
  const gems = game.get('EquipmentGemMgr');
  const piece = game.get('EquipmentMgr').addEquipment('swoRD_IROn_1');
  const state = () => [
    gems.getEquipmentInlayGemData(piece)!.join(),
    Object.keys(gems.getGemList()).length,
    game.get('WarehouseMgr').getItemQuantity('wood'),
  ];
  gems.inlayGem(piece, 'eg_1');
  expect(state()).toEqual(['', 2, 0]);
  game.get('ItemMgr').addItem('wood', 40);
  // Slot 0 is still empty, so this lock is refused before any payment. Only the stone set next
  // costs wood: 40 - 5 = 35.
  gems.lockOrUnlockGem(piece, 0);
  gems.inlayGem(piece, 'eg_1');
  expect(state()).toEqual(['test_gem', 1, 35]);
  expect([gems.getInlayCost(piece), gems.getLockCost(piece)]).toEqual([9, 25]);
  gems.lockOrUnlockGem(piece, 0);
  // The lock took 35 - 25 = 10 wood. With no unlocked slot left, this call neither charges wood
  // nor uses up the stone.
  gems.inlayGem(piece, 'eg_2');
  expect(state()).toEqual(['test_gem', 1, 10]);
  // Unlocking is free, so the replacement costs 9 of the 10 wood. The replaced stone doesn't
  // return to the loose ones.
  gems.lockOrUnlockGem(piece, 0);
  gems.inlayGem(piece, 'eg_2');
  expect(state()).toEqual(['test_gem3', 0, 1]);
});
