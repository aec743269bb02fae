// The managers of the way through the game that the login asks where to go. They may be missing, as in a test of one part.
import type { Guide } from '../activities/types';
import type { LeftRun } from '../adventure/types';
import { Utils } from '../core/Utils';

export const stageMgr = () => Utils.findManager<LeftRun>('StageMgr');
export const guideMgr = () => Utils.findManager<Guide>('GuideMgr');
