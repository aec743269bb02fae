// Whether anything in the room is still shut. Where nobody looks after chests or cages there are none.
import { Utils } from '../../core/Utils';

export const isAllOpened = () => Utils.getRootModel('BattleBoxMgr')?.isAllOpened() ?? true;
export const isAllRescued = () => Utils.getRootModel('BattleRescueMgr')?.isAllRescued() ?? true;
