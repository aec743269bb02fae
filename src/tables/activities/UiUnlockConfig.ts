// Features that unlock during the game. A locked one checks its condition again at each `lockOnEvent`.
import { keyed } from '../table';

export interface UiUnlockRow {
  id: string;
  /**
   * `buildLevel:hero-1:1` names a class, a level and a count: one building of class `hero` at
   * level 1. The field is missing where the row has null.
   */
  unlockCondition?: string;
  lockTip: string;
  lockOnEvent?: string;
}

/**
 * Cells follow the column order, and a null leaves its field out. `adventure` therefore has
 * neither a condition nor an event for another check.
 */
export const UiUnlockConfig = keyed<UiUnlockRow>(['id', 'unlockCondition', 'lockTip', 'lockOnEvent'], () => [
  ['heroAfterRepair', 'buildLevel:hero-1:1', '完成xxx解锁', 'ADD_BUILD_UNIT'],
  ['brodRepair', 'buildLevel:synthesis-1:1', '完成xxx解锁', 'ADD_BUILD_UNIT'],
  ['techRepair', 'buildLevel:technology-1:1', '完成xxx解锁', 'ADD_BUILD_UNIT'],
  ['unitNumScratch', null, '完成xxx解锁', 'ADD_BUILD_UNIT'],
  ['growAim', 'guideEnd:new_guide_build_room:1', '完成xxx解锁', 'ON_GUIDE_FINISHED'],
  ['adventure', null, '完成xxx解锁', null],
  ['manualCollection', 'guideEnd:tech_upgrade:1', '完成xxx解锁', 'ON_GUIDE_FINISHED'],
  ['bagCondition', null, '完成xxx解锁', 'GROW_AIM_REWARD_CLAIMED'],
  ['shop', null, '完成xxx解锁', 'GROW_AIM_REWARD_CLAIMED'],
  ['treasureBox', null, '完成xxx解锁', 'GROW_AIM_REWARD_CLAIMED'],
]);
