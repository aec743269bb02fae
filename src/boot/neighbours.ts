// The managers of the way through the game that the login asks where to go. They may be missing, as in a test of one part.
import { director } from '../engine/director';

interface StageMgr {
  /** The saved record of a run that was left, as text. */
  getStageTempData(): string | null;
}

interface GuideMgr {
  main_step: string;
  currGuideId: string | undefined;
}

function manager<M>(name: string): M | undefined {
  return director.root.find(name)?.get(name) as M | undefined;
}

export const stageMgr = () => manager<StageMgr>('StageMgr');
export const guideMgr = () => manager<GuideMgr>('GuideMgr');
