import { Utils } from '../../core/Utils';

/** Stages after which a player knows how to walk and strike. */
const LESSONS = 3;
const LONG = 5;

/** Seconds of standing still until a hand shows what to do: few for a beginner; others have most likely just stopped. */
export function patience(ofBeginner: number): number {
  const won = (Utils.getRootModel('AdventureMgr')?.curr_stage ?? 1) - 1;
  return won < LESSONS ? ofBeginner : LONG;
}
