// The managers of the way through the game that the login asks where to go. They may be missing, as in a test of one part.
import { Utils } from '../core/Utils';

interface StageMgr {
  /** The saved record of a run that was left, as text. */
  getStageTempData(): string | null;
}

interface GuideMgr {
  main_step: string;
  currGuideId: string | undefined;
}

export const stageMgr = () => Utils.findManager<StageMgr>('StageMgr');
export const guideMgr = () => Utils.findManager<GuideMgr>('GuideMgr');
