// Levels of the tree of life. Each requires what the player has built by then, so that the whole village grows with the
// tree.
import { list } from '../table';
import type { BuildingLevelRow } from './BuildingLevelRow';

/**
 * Conditions are joined by "|", each with class, level and count: `kindWood-5:4` means four cabins
 * at level 5. Row 1 must not ask for a cabin above level 3, because `gold_building_cost_1` lets
 * cabins go from 3 to 4 only once the tree has level 2. Otherwise each would wait for the other.
 * Only row 1 has repair cells, and the last row has no price because it is the cap.
 */
export const main_building_cost_1 = list<BuildingLevelRow>(['level', 'fanRonValue', 'repairTime', 'repairUseResource', 'upgradeUseResource', 'upgradeUsePopul', 'upgradeUseTime', 'upgradeCondition'], () => [
  [1, 0, '3', 'coin;100', 'coin;200', '0', '3', 'buildLevel:kindWood-3:1|buildLevel:technology-1:1'],
  [2, 0, null, null, 'coin;1000', '0', '10', 'buildLevel:kindWood-5:4|buildLevel:hero-1:1|buildLevel:ore-1:1|buildLevel:synthesis-1:1'],
  [3, 0, null, null, 'coin;7500', '0', '30', 'buildLevel:kindWood-10:6|buildLevel:key-1:1'],
  [4, 0, null, null, 'coin;50000', '0', '60', 'buildLevel:kindWood-15:7|buildLevel:room-15:1'],
  [5, 0, null, null, 'coin;700000', '0', '180', 'buildLevel:kindWood-20:8|buildLevel:room-20:2'],
  [6, 0, null, null, 'coin;2000000', '0', '300', 'buildLevel:kindWood-30:8|buildLevel:room-30:3|buildLevel:fish-30:1'],
  [7, 0, null, null, 'coin;15000000', '0', '600', 'buildLevel:kindWood-50:9|buildLevel:room-50:4|buildLevel:fish-50:1'],
  [8, 0, null, null, 'coin;50000000', '0', '900', 'buildLevel:kindWood-70:9|buildLevel:room-70:5|buildLevel:fish-70:2'],
  [9, 0, null, null, 'coin;150000000', '0', '1800', 'buildLevel:kindWood-100:10|buildLevel:room-100:6|buildLevel:fish-100:2'],
  [10, 0, null, null, 'coin;450000000', '0', '3600', 'buildLevel:kindWood-150:10|buildLevel:room-150:6|buildLevel:fish-150:3'],
  [11, 0, null, null, null, '0', '7200', null],
]);
