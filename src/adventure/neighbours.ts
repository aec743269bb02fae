// The managers of other folders that the stages ask for something. They may be missing, as in a test of one part.
import type { Conditions, Unlocks } from '../activities/types';
import { Utils } from '../core/Utils';
import type { Items, Stamina } from '../items/types';

export const itemMgr = () => Utils.findManager<Items>('ItemMgr');
export const stamina = () => Utils.findManager<Stamina>('Energy');
/** Until they judge anything, everything is open. */
export const conditions = () => Utils.findManager<Partial<Conditions>>('GameConditionMgr');
export const unlocks = () => Utils.findManager<Partial<Unlocks>>('UiUnlockMgr');
