// The managers of other folders that the stages ask for something. They may be missing, as in a test of one part.
import type { Conditions, Unlocks } from '../activities/types';
import type { Village } from '../base/types';
import { Utils } from '../core/Utils';
import type { Items, Stamina } from '../items/types';
import type { LeftRun } from './types';

export const itemMgr = () => Utils.findManager<Items>('ItemMgr');
export const leftRun = () => Utils.findManager<LeftRun>('StageMgr');
export const stamina = () => Utils.findManager<Stamina>('Energy');
export const conditions = () => Utils.findManager<Conditions>('GameConditionMgr');
export const village = () => Utils.findManager<Village>('NewUnitMgr');
export const unlocks = () => Utils.findManager<Unlocks>('UiUnlockMgr');

interface ActiveSkills {
  /** The skill learned first in this run; empty without one. */
  getActiveSkillListByZero(): string;
}

/** Only in a fight. */
export const activeSkills = () => Utils.findManager<ActiveSkills>('ActiveSkillMgr');
