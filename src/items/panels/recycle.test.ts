/*
 * Recycles materials for coins and then an upgraded sword for minerals, and compares what ItemMgr
 * holds afterwards. The sale values are written into the shared item table, so everything that
 * relies on them runs inside the `try`.
 */
import { expect, test } from 'vitest';
import { startPanels } from '../../../test/help/testPanels';
import { TextButton } from '../../ui/kit';

test('recycling returns the minerals of upgraded equipment, and pays for materials', async () => {
  const { play, get, open, close } = await startPanels();
  const items = get('ItemMgr');
  items.addItems([
    { id: 'equipment', quantity: 1, params: 'swoRD_IROn_1' },
    { id: 'mineral1', quantity: 40 },
    { id: 'm_iron_1', quantity: 3 },
  ]);
  // Forty mineral1 at 10 experience make 400, which comes back as four mineral2 at 100.
  get('EquipmentMgr').addEquipmentXp('e_1', [{ id: 'mineral1', quantity: 40 }]);
  // No item in the tables can be sold yet.
  const iron = items.getItemConfig('m_iron_1')!;
  const row = { ...iron };
  Object.assign(iron, { isShow: 1, sellType: 'coin', sellValue: 7 });
  try {
    await open('RecyclePanel');
    // Three irons at 7 coins make 21.
    expect([play.sees('21'), play.sees('7')]).toEqual([true, true]);
    await play.tap('全部回收');
    await play.seconds(0.5);
    expect([items.getItemQuantity('m_iron_1'), items.getItemQuantity('coin')]).toEqual([0, 21]);
    await close();
    await play.tap('装 备');
    await play.tap(play.find('RecyclePanel')!.getAllBelow(TextButton)[0]!.node);
    await play.until(() => play.sees('材料返还'));
    expect([get('EquipmentMgr').isEquipmentOwnd('e_1'), items.getItemQuantity('mineral2')]).toEqual([false, 4]);
  } finally {
    // Assigning can't remove keys, so those that `row` lacks are first set to undefined.
    Object.assign(iron, { isShow: undefined, sellType: undefined, sellValue: undefined }, row);
  }
  expect(play.errors()).toEqual([]);
});
