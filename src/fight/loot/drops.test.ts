/*
 * Plays real drops in a headless battle, from the spawn event to the moment they are counted or
 * given. A helper puts the hero out of reach and drops one item, then the tests advance the
 * battle's time and check two things: whether the item still lies in the room, and what has been
 * reported. Ordinary items must report their quantity once, and buffs must reach ItemMgr instead.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { GlobalEvent } from '../../core/GlobalEvent';
import { DropItem } from './DropItem';

async function startWithDrop(id: string) {
  const battle = await startTestBattle({ room: 1 });
  const counted: [string, number][] = [];
  GlobalEvent.on('DROP_ITEM_UPDATE_QUANTITY', (item) => counted.push([item.id, item.quantity]), counted);
  battle.hero.stopMove();
  battle.hero.setLogicPosition(100, 1300);
  const lies = () => battle.rooms.currRoom!.charaterLayer.getAllBelow(DropItem).length > 0;
  const drop = { prefab: 'DropItem', itemData: { id, quantity: 7 }, position: { x: 500, y: 700 } };
  GlobalEvent.emit('NEW_DROP_ITEM', { ...drop, dropOffset: { x: 0, y: 0 } });
  await battle.until(lies, 1);
  return { ...battle, counted, lies };
}

// The times are half a second of landing plus the wait: 0.5 + 2 for coins and 0.5 + 6 for the
// rest.
test.each([
  ['a coin', 'coin', 2.5],
  ['any other item', 'wood', 6.5],
])('%s on the ground flies to the HUD after a while, and is counted once', async (_, id, after) => {
  const { counted, lies, seconds } = await startWithDrop(id);
  await seconds(after - 0.1);
  expect([lies(), counted]).toEqual([true, []]);
  await seconds(1);
  expect([lies(), counted]).toEqual([false, [[id, 7]]]);
});

test('a dropped buff waits for the hero, works when she reaches it, and flies to her at the end of the room', async () => {
  const { hero, lies, seconds, get, rooms } = await startWithDrop('buffHeal');
  const given: string[] = [];
  const items = get('ItemMgr');
  const add = items.addItem.bind(items);
  items.addItem = (id, ...rest) => {
    given.push(id);
    return add(id, ...rest);
  };
  await seconds(10);
  // The item lies at x 500, so the hero is exactly 100 away, which is just out of reach; 405 makes
  // it 95.
  hero.setLogicPosition(400, 1400);
  await seconds(1);
  expect([lies(), given]).toEqual([true, []]);
  hero.setLogicPosition(405, 1400);
  await seconds(1);
  expect([lies(), given]).toEqual([false, ['buffHeal']]);
  const again = { prefab: 'DropItem', itemData: { id: 'buffHeal', quantity: 1 }, position: { x: 900, y: 700 } };
  GlobalEvent.emit('NEW_DROP_ITEM', again);
  // Short enough that the buff is still in the air when the room ends.
  await seconds(0.2);
  GlobalEvent.emit('ON_ROOM_FINISHED', 'main', 1, rooms.currRoomId);
  await seconds(1);
  expect([lies(), given]).toEqual([false, ['buffHeal', 'buffHeal']]);
});
