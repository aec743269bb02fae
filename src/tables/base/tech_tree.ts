// Technologies of the tree of life: blessings and offline earnings.
import { laterList } from '../table';
import { group, technologyLevels } from './technologyLevels';

/**
 * The first level of bless takes 0 seconds, because its time is 10 * (k - 1); level 11 costs 2
 * stones, takes 100 seconds and needs rank 2. Effects are totals, so offlineTime starts at 11 and
 * reaches 60 at level 50, and blessCritDamage starts at 300, not 100.
 */
export const tech_tree = laterList(() => [
  ...technologyLevels('bless', 100, 'addHandCollectNum', (k) => [k, group(k, 10), 10 * (k - 1), group(k, 10)]),
  ...technologyLevels('blessRecive', 10, 'addHandCollectRecive', (k) => [20 * k, 5 * k, 240 + 60 * k, k]),
  ...technologyLevels('blessCrit', 10, 'addHandCrit', (k) => [5 * k, 3 * k, 240 + 60 * k, k]),
  ...technologyLevels('blessCritDamage', 8, 'addHandCritDamage', (k) => [200 + 100 * k, 10 + 5 * k, 600, k + 2]),
  ...technologyLevels('offlineEfficient', 20, 'addOfflineEfficient', (k) => [10 * k, 4 * group(k, 2), 600 * group(k, 10), group(k, 2)]),
  ...technologyLevels('offlineTime', 50, 'addOfflineTime', (k) => [10 + k, 2 * group(k, 5), 600, group(k, 5)]),
]);
