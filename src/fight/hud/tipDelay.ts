import { Utils } from '../../core/Utils';

/** Stages after which a player knows how to walk and attack. */
const BEGINNER_STAGES = 3;
const LONG = 5;

/**
 * Seconds of inactivity until a finger shows what to do. Longer after the first stages, because experienced players
 * have probably just paused.
 */
export function tipDelay(beginnerDelay: number): number {
  const won = (Utils.getRootModel('AdventureMgr')?.curr_stage ?? 1) - 1;
  return won < BEGINNER_STAGES ? beginnerDelay : LONG;
}
