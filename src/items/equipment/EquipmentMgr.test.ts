import { expect, test } from 'vitest';
import { startTestGame } from '../../data/testGame';
import { itemHandlers } from '../handlers';
import { classesOfItems } from '../items.names';

test('each piece gets a number of its own, and gives back as minerals what was put into it', async () => {
  const { ItemMgr, WarehouseMgr, EquipmentMgr } = classesOfItems;
  const managers = { ItemMgr: [ItemMgr, ...itemHandlers], WarehouseMgr, EquipmentMgr };
  const game = await startTestGame({}, managers);
  const equipment = game.get('EquipmentMgr');
  const piece = (level: number, exp = 0) => ({ equipmentId: 'SWoRd_firE_1', level, exp });
  // A damaged record: the counter stands lower than the pieces.
  equipment.setDataByKey('equipment_list', { e_1: piece(1, 5), e_3: piece(10, 155) });
  expect(equipment.addEquipment('SWoRd_firE_1')).toBe('e_4');
  expect([equipment.removeEquipment('e_4'), equipment.removeEquipment('e_4')]).toEqual([true, false]);
  expect(equipment.addEquipment('SWoRd_firE_1')).toBe('e_5');

  equipment.removeEquipment('e_1');
  expect(game.get('WarehouseMgr').getItemList()).toEqual([]);
  equipment.removeEquipment('e_3');
  expect(game.get('WarehouseMgr').getItemList()).toMatchObject([
    { id: 'mineral4', quantity: 4 },
    { id: 'mineral3', quantity: 2 },
    { id: 'mineral2', quantity: 1 },
    { id: 'mineral1', quantity: 5 },
  ]);
});
