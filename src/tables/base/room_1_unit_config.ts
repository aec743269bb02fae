// Building sites of the first room. Conditions and saves refer to their keys, so never change a key.
import { keyed } from '../table';
import { placeColumns, type RoomUnitRow } from './RoomUnitRow';

/**
 * Values are positional and follow placeColumns, so each null only holds a place and must stay. A
 * condition such as 'unitLevel:0-4' names a site key and the level it must reach: site 12 waits
 * for the tree, key 0, at level 4. Some sites chain: 5 waits for 4, 4 for 3, 3 for the mine at key
 * 21, and the mine waits for a guide to end, so that one guide holds back three huts. The first
 * livingBuilding1, fishBuilding1 and keyBuilding1 open at tree levels 4, 6 and 3, the levels at
 * which room_1_main_level_unlock_tip_config announces them, so change both tables together.
 */
export const room_1_unit_config = keyed<RoomUnitRow>(placeColumns, () => [
  ['0', 'mainBuilding1', '生命之树', 'seat_tree', 0, 0, 1, 1, 0, 1, 'guideEnd:new_guide_battle:1', 1, 'coin;50', 0],
  ['1', 'heroBuilding1', '训练所', 'seat_after', 0, 0, 0, null, 1, 2, 'unitLevel:0-2', 1, 'coin;50', 1],
  ['2', 'kindWoodBuilding1', '小木屋1', 'seat_wood_1', 0, 0, 0, null, 1, 3, 'unitLevel:0-1', 1, 'coin;100', 1],
  ['3', 'kindWoodBuilding1', '小木屋2', 'seat_wood_2', 0, 0, 0, null, 1, 3, 'unitLevel:21-1', 1, 'coin;100', 1],
  ['4', 'kindWoodBuilding1', '小木屋3', 'seat_wood_3', 0, 0, 0, null, 1, 3, 'unitLevel:3-1', 1, 'coin;100', 1],
  ['5', 'kindWoodBuilding1', '小木屋4', 'seat_wood_4', 0, 0, 0, null, 1, 3, 'unitLevel:4-1', 1, 'coin;100', 1],
  ['6', 'kindWoodBuilding1', '小木屋5', 'seat_wood_5', 0, 0, 0, null, 1, 3, 'unitLevel:0-3', 1, 'coin;100', 1],
  ['7', 'kindWoodBuilding1', '小木屋6', 'seat_wood_6', 0, 0, 0, null, 1, 3, 'unitLevel:6-1', 1, 'coin;100', 1],
  ['8', 'kindWoodBuilding1', '小木屋7', 'seat_wood_7', 0, 0, 0, null, 1, 3, 'unitLevel:0-4', 1, 'coin;100', 1],
  ['9', 'kindWoodBuilding1', '小木屋8', 'seat_wood_8', 0, 0, 0, null, 1, 3, 'unitLevel:0-5', 1, 'coin;100', 1],
  ['10', 'kindWoodBuilding1', '小木屋9', 'seat_wood_9', 0, 0, 0, null, 1, 3, 'unitLevel:0-7', 1, 'coin;100', 1],
  ['11', 'kindWoodBuilding1', '小木屋10', 'seat_wood_10', 0, 0, 0, null, 1, 3, 'unitLevel:0-9', 1, 'coin;100', 1],
  ['12', 'livingBuilding1', '采集小屋1', 'seat_room_1', 0, 0, 0, null, 1, 4, 'unitLevel:0-4', 1, 'coin;500', 1],
  ['13', 'livingBuilding1', '采集小屋2', 'seat_room_2', 0, 0, 0, null, 1, 4, 'unitLevel:0-5', 1, 'coin;500', 1],
  ['14', 'livingBuilding1', '采集小屋3', 'seat_room_3', 0, 0, 0, null, 1, 4, 'unitLevel:0-6', 1, 'coin;500', 1],
  ['15', 'livingBuilding1', '采集小屋4', 'seat_room_4', 0, 0, 0, null, 1, 4, 'unitLevel:0-7', 1, 'coin;500', 1],
  ['16', 'livingBuilding1', '采集小屋5', 'seat_room_5', 0, 0, 0, null, 1, 4, 'unitLevel:0-8', 1, 'coin;500', 1],
  ['17', 'livingBuilding1', '采集小屋6', 'seat_room_6', 0, 0, 0, null, 1, 4, 'unitLevel:0-9', 1, 'coin;500', 1],
  ['18', 'fishBuilding1', '钓鱼小屋1', 'seat_fish_1', 0, 0, 0, null, 1, 5, 'unitLevel:0-6', 1, 'coin;5000', 1],
  ['19', 'fishBuilding1', '钓鱼小屋2', 'seat_fish_2', 0, 0, 0, null, 1, 5, 'unitLevel:0-8', 1, 'coin;5000', 1],
  ['20', 'fishBuilding1', '钓鱼小屋3', 'seat_fish_3', 0, 0, 0, null, 1, 5, 'unitLevel:0-10', 1, 'coin;5000', 1],
  ['21', 'oreBuilding1', '矿场', 'seat_ore_1', 0, 0, 0, null, 1, 8, 'guideEnd:battle_again:1', 1, 'coin;1000', 1],
  ['22', 'keyBuilding1', '工坊', 'seat_key', 0, 0, 0, null, 1, 6, 'unitLevel:0-3', 1, 'coin;10000', 1],
  ['23', 'birdBuilding1', '神秘雕像', 'seat_bird', 0, 0, 0, null, 1, 7, 'guideEnd:hero_upgrade:1', 1, 'coin;50', 0],
  ['24', 'technologyBuilding1', '研究所', 'seat_technology', 0, -600, 0, null, 1, 8, 'target:upgrade_1_kindWood_2', 1, 'coin;100', 1],
]);
