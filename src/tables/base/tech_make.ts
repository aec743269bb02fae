// Technologies of the mine and the workshop.
import { laterList } from '../table';
import { group, technologyLevels } from './technologyLevels';

/**
 * Price, time and rank may step at different levels. OreWorth at level 11 is in group 6 of two and
 * group 2 of ten: effect 55, price 24, 1200 seconds, rank 6. sub_collect_time takes 600 seconds up
 * to level 4, 1200 for levels 5 to 7 and 1800 from level 8.
 */
export const tech_make = laterList(() => [
  ...technologyLevels('OrePickaxeWorth', 100, 'addPickaxeWorth', (k) => [10 * k, 2 * group(k, 10), 300 * group(k, 10), group(k, 10)]),
  ...technologyLevels('OreWorth', 20, 'addOreExtraWorth', (k) => [5 * k, 4 * group(k, 2), 600 * group(k, 10), group(k, 2)]),
  ...technologyLevels('production_queue', 6, 'productionQueue', (k) => [k, 5 * k, 1200 * k, k]),
  ...technologyLevels('pickaxe_technology', 2, 'pickaxeTechnology', (k) => [k, 20 * k - 10, 3600, 2 * k]),
  ...technologyLevels('sub_collect_time', 10, 'subCollectTime', (k) => [5 * k, 5 * k, k < 5 ? 600 : k < 8 ? 1200 : 1800, k]),
]);
