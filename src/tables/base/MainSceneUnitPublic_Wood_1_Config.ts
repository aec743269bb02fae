// Technologies of an earlier, faster version of the village. Unused.
import { laterList } from '../table';
import { technologyLevels } from './technologyLevels';

/** The research time rises from 5 to 25 seconds, the required rank from 1 to 3. */
const quick = (publicTag: string, levels: number, option: string, step: number) => technologyLevels(publicTag, levels, option, (k) => [step * k, k, 5 + Math.round((20 * (k - 1)) / Math.max(1, levels - 1)), 1 + Math.floor((3 * (k - 1)) / levels)]);

/** Available from the start at any rank. */
const open = (publicTag: string, levels: number, option: string, step: number) => technologyLevels(publicTag, levels, option, (k) => [step * k, k, 5]);

/**
 * Worked example for `OrePickaxeWorth` with 10 levels: level 4 has effect 40, 5 + round(20 * 3 /
 * 9) = 12 seconds and rank 1 + floor(9 / 10) = 1. Level 5 is the first with rank 2, and level 10
 * reaches 25 seconds and rank 3. Short technologies stop earlier: `pickaxe_technology` ends at
 * rank 2, and the single level of `auto_cut` stays at 5 seconds and rank 1, where `Math.max`
 * prevents 0 / 0. The level counts add up to 132, the minimum that base.test.ts expects.
 */
export const MainSceneUnitPublic_Wood_1_Config = laterList(() => [
  ...quick('auto_cut', 1, 'addAutoMake', 1),
  ...quick('collectNumUp', 10, 'addCollectNumMul', 10),
  ...quick('cut_wood_power_up', 3, 'reduceCollectNum', 1),
  ...open('cut_wood_speed_up', 7, 'addSpeedNumMul', 5),
  ...open('move_wood_speed_up', 7, 'addMakerSpeed', 5),
  ...open('reduce_wood_time', 7, 'addTreeRecive', 5),
  ...quick('more_wood', 10, 'addCollectNumMul', 5),
  ...quick('livingCritUp', 5, 'addLivingCrit', 5),
  ...quick('fishCollectLucky', 5, 'addFishCrit', 1),
  ...quick('OrePickaxeWorth', 10, 'addPickaxeWorth', 10),
  ...quick('OreWorth', 10, 'addOreExtraWorth', 5),
  ...quick('sub_pick_time', 10, 'subPickTime', 2),
  ...quick('pickaxe_power', 5, 'pickaxePower', 10),
  ...quick('pickaxe_lucky', 5, 'productionLucky', 2),
  ...quick('pickaxe_technology', 2, 'pickaxeTechnology', 1),
  ...quick('production_queue', 6, 'productionQueue', 1),
  ...quick('sub_collect_time', 10, 'subCollectTime', 3),
  ...quick('technologyTime', 10, 'technologySubTime', 2),
  ...quick('technologyUpgrade', 9, 'technologyLevel', 1),
]);
