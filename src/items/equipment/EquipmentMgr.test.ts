/*
 * Checks the life of a piece of equipment: its id, its upgrades and the minerals returned on
 * removal. Each test starts its own game with real item and warehouse managers, so spent and
 * refunded minerals are checked as actual stock. Panels and events are recorded in arrays, which
 * shows how often and in what order they occur.
 */
import { expect, onTestFinished, test } from 'vitest';
import { startTestGame } from '../../../test/help/testGame';
import { GlobalEvent } from '../../core/GlobalEvent';
import { provideUi, ui } from '../../core/ui';
import { itemHandlers } from '../handlers';
import { classesOfItems } from '../items.names';

test('each piece of equipment has its own id, and a removed piece returns its minerals', async () => {
  const { ItemMgr, WarehouseMgr, EquipmentMgr } = classesOfItems;
  const managers = { ItemMgr: [ItemMgr, ...itemHandlers], WarehouseMgr, EquipmentMgr };
  const game = await startTestGame({}, managers);
  const equipment = game.get('EquipmentMgr');
  const piece = (level: number, exp = 0) => ({ equipmentId: 'SWoRd_firE_1', level, exp });
  // In a damaged save, the counter is lower than the existing ids.
  equipment.setDataByKey('equipment_list', { e_1: piece(1, 5), e_2: piece(2), e_3: piece(10, 155) });
  // The counter is still 0 here, so the highest existing number decides: max(0, 1, 2, 3) + 1 = 4.
  expect(equipment.addEquipment('SWoRd_firE_1')).toBe('e_4');
  expect([equipment.removeEquipment('e_4'), equipment.removeEquipment('e_4')]).toEqual([true, false]);
  // e_4 is gone from the list, but the counter has kept its number, so the id isn't given out
  // again.
  expect(equipment.addEquipment('SWoRd_firE_1')).toBe('e_5');

  // At level 1 nothing is refunded, so the 5 experience of this piece is lost and the warehouse
  // stays empty.
  equipment.removeEquipment('e_1');
  expect(game.get('WarehouseMgr').getItemList()).toEqual([]);
  for (const id of ['e_2', 'e_3']) equipment.removeEquipment(id);
  expect(game.get('WarehouseMgr').getItemList()).toMatchObject([
    { id: 'mineral2', quantity: 2 + 1 },
    { id: 'mineral4', quantity: 4 },
    { id: 'mineral3', quantity: 2 },
    { id: 'mineral1', quantity: 5 },
  ]);

  // `ui` is shared by the whole module, so the original function has to be put back when the test
  // ends.
  const { openPanel } = ui;
  onTestFinished(() => provideUi({ openPanel }));
  const shown: unknown[] = [];
  provideUi({ openPanel: (name, params) => void shown.push(name, (params!.itemList as unknown[]).length) });
  // The first event shows the refund and clears it, so the second opens no panel. The 4 below
  // counts kinds of mineral, not their quantity.
  for (let i = 0; i < 2; i++) GlobalEvent.emit('CHECK_RETURN_EQUIP_RESOURCE');
  // Refund for the last piece.
  expect(shown).toEqual(['CommonRewardPanel', 4]);
});

test('minerals upgrade equipment as far as they last, and not beyond the last level', async () => {
  const { ItemMgr, WarehouseMgr, EquipmentMgr } = classesOfItems;
  const game = await startTestGame({}, { ItemMgr: [ItemMgr, ...itemHandlers], WarehouseMgr, EquipmentMgr });
  const equipment = game.get('EquipmentMgr');
  const messages: string[] = [];
  for (const event of ['ON_EQUIPMENT_LEVEL_UP', 'UPDATE_HERO_EQUIPMENT'] as const) {
    GlobalEvent.on(event, (...[piece]) => void messages.push(`${event} ${piece ?? ''}`), messages);
  }
  const piece = equipment.addEquipment('swoRD_IROn_1');
  const feed = (id: string, quantity: number) => {
    messages.length = 0;
    const isTaken = equipment.addEquipmentXp(piece, [{ id, quantity }]);
    return [isTaken, equipment.getEquipmentLevel(piece), equipment.getEquipmentExp(piece), messages.join()];
  };
  // No minerals are owned yet, so the payment fails before experience or events change.
  expect(feed('mineral2', 1)).toEqual([false, 1, 0, '']);
  for (const id of ['mineral1', 'mineral2', 'mineral5']) game.get('ItemMgr').addItem(id, 3);
  const risen = `ON_EQUIPMENT_LEVEL_UP ${piece},UPDATE_HERO_EQUIPMENT `;
  expect(feed('mineral2', 1)).toEqual([true, 5, 0, risen]);
  // Two mineral1 give 20 experience, too little for level 6, so only the update event is sent,
  // this time with the piece's id.
  expect(feed('mineral1', 2)).toEqual([true, 5, 20, `UPDATE_HERO_EQUIPMENT ${piece}`]);
  expect(feed('mineral5', 1)).toEqual([true, 20, 10_120 - 1900, risen]);
  // Two mineral5 are still in stock; the refusal comes from the level cap, and the experience left
  // over stays on the piece.
  expect(feed('mineral5', 1)).toEqual([false, 20, 10_120 - 1900, '']);
});
