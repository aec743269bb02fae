// Whether all chests and cages of the room are open. True if their manager is missing.
import { Utils } from '../../core/Utils';

export const isAllOpened = () => Utils.getRootModel('BattleBoxMgr')?.isAllOpened() ?? true;
export const isAllRescued = () => Utils.getRootModel('BattleRescueMgr')?.isAllRescued() ?? true;
