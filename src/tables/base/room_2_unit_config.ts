// Building sites of a second room. Unused.
import { keyed } from '../table';
import { placeColumns, type RoomUnitRow } from './RoomUnitRow';

/**
 * Keys count separately from those of the first room: '11' is a livingBuilding1 here but a
 * kindWoodBuilding1 there, so a condition makes sense only beside the table it stands in. For
 * example, site 15 has 'unitLevel:11-1' and waits for site 11 at level 1, which itself waits for
 * the tree, key 0, at level 2. Site 0 has no condition, so the chain can start there. Every other
 * site carries a non-zero offset, even beside a seat name, and site 14 has null for its seat and
 * only the offset pair -595, 687 to place it.
 */
export const room_2_unit_config = keyed<RoomUnitRow>(placeColumns, () => [
  ['0', 'mainBuilding1', '生命之树', 'seat_tree', 0, 0, 1, 1, 0, 1, null, 3, 'coin;200', 0],
  ['1', 'heroBuilding1', '英雄圣碑', 'seat_after', 121, 406, 0, null, 1, 2, 'unitLevel:0-2', 10, 'stone_holy;1', 0],
  ['2', 'woodBuilding1', '伐木小屋1', 'seat_wood_1', -195, 65, 0, null, 1, 3, 'unitLevel:0-1', 3, 'coin;200', 3],
  ['3', 'woodBuilding1', '伐木小屋2', 'seat_wood_2', -235, -15, 0, null, 1, 3, 'unitLevel:0-1', 3, 'coin;500', 3],
  ['4', 'woodBuilding1', '伐木小屋3', 'seat_wood_3', -275, -95, 0, null, 1, 3, 'unitLevel:0-2', 3, 'coin;1000', 3],
  ['5', 'woodBuilding1', '伐木小屋4', 'seat_wood_4', -325, -175, 0, null, 1, 3, 'unitLevel:0-2', 3, 'coin;200', 3],
  ['6', 'woodBuilding1', '伐木小屋5', 'seat_wood_5', -365, -255, 0, null, 1, 3, 'unitLevel:0-3', 3, 'coin;500', 3],
  ['7', 'woodBuilding1', '伐木小屋6', 'seat_wood_6', -405, -335, 0, null, 1, 3, 'unitLevel:0-3', 3, 'coin;1000', 3],
  ['8', 'livingBuilding1', '采集小屋1', 'seat_room_1', -50, -100, 0, null, 1, 4, 'unitLevel:0-1', 3, 'coin;200', 3],
  ['9', 'livingBuilding1', '采集小屋2', 'seat_room_2', 150, -100, 0, null, 1, 4, 'unitLevel:0-1', 3, 'coin;200', 3],
  ['10', 'livingBuilding1', '采集小屋3', 'seat_room_3', -90, -170, 0, null, 1, 4, 'unitLevel:0-2', 3, 'coin;200', 3],
  ['11', 'livingBuilding1', '采集小屋4', 'seat_room_4', 110, -170, 0, null, 1, 4, 'unitLevel:0-2', 3, 'coin;200', 3],
  ['12', 'livingBuilding1', '采集小屋5', 'seat_room_5', -130, -240, 0, null, 1, 4, 'unitLevel:0-3', 3, 'coin;200', 3],
  ['13', 'livingBuilding1', '采集小屋6', 'seat_room_6', 70, -240, 0, null, 1, 4, 'unitLevel:0-3', 3, 'coin;200', 3],
  ['14', 'fishBuilding1', '钓鱼人', null, -595, 687, 0, null, 1, 5, 'unitLevel:0-1', 3, 'coin;200', 3],
  ['15', 'keyBuilding1', '钥匙工坊', 'seat_key', -524, 480, 0, null, 1, 6, 'unitLevel:11-1', 3, 'coin;200', 3],
  ['16', 'birdBuilding1', '鸟龛', 'seat_bird', -35, 490, 0, null, 1, 7, 'unitLevel:0-4', 3, 'coin;200', 3],
  ['17', 'oreBuilding1', '矿场', 'seat_ore', -664, 368, 0, null, 1, 8, 'unitLevel:0-3', 3, 'coin;200', 3],
]);
