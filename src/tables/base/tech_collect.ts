// Technologies of the collecting buildings.
import { laterList } from '../table';
import { group, technologyLevels } from './technologyLevels';

/**
 * Each technology counts its index from 1 again, so a row is identified by publicTag and index
 * together. For collectNumUp at level 25, group gives 3: effect 25, price 3, 900 seconds, rank 3.
 * cut_wood_power_up needs ranks 4, 7 and 10 for its three levels.
 */
export const tech_collect = laterList(() => [
  ...technologyLevels('auto_cut', 1, 'addAutoMake', () => [1, 5, 60, 1]),
  ...technologyLevels('collectNumUp', 100, 'addCollectNumMul', (k) => [k, group(k, 10), 300 * group(k, 10), group(k, 10)]),
  ...technologyLevels('cut_wood_power_up', 3, 'reduceCollectNum', (k) => [k, 50 * k, 1200 * k, 3 * k + 1]),
  ...technologyLevels('livingCritUp', 5, 'addLivingCrit', (k) => [10 * k, 20 * k, 600 * k + 600, k + 1]),
  ...technologyLevels('fishCollectLucky', 5, 'addFishCrit', (k) => [k, 30 * k, 600 * k + 600, 2 * k]),
]);
