// The first hour of a simulated player, from opening the page until the guide has finished.
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { seededRandom } from '../../src/engine/host/seededRandom';
import { tables } from '../../src/tables';
import { Newcomer } from '../players/Newcomer';
import type { Wait } from '../players/WaitingTimes';
import { start } from '../start';
import { GuideChecker } from './GuideChecker';

const FLAGS = Object.values(tables.GuideConfig).flatMap(({ finishFlag }) => finishFlag ?? []);
/** Frames from a new step of the guide until the game is closed. */
const LAST_MOMENTS = 20;

export interface HourTask {
  /** Main stages whose first fight he loses. */
  loses?: readonly number[];
  /** Seed for random taps between the lessons; without it there are none. */
  seed?: number;
  /**
   * Closes the game at every step of the guide, once while the step waits and once while it runs. Reopens it after this
   * many seconds.
   */
  away?: number;
}

export interface HourLine {
  /** Minutes of play until each flag of the guide was set. */
  flags: Record<string, number>;
  /** Seconds from opening the page to the first fight. */
  firstFight: number;
  /** Longest first. */
  waits: Wait[];
  problems: string[];
  starts: number;
  errors: string[];
  /** Why the player didn't finish the guide, or ''. */
  failure: string;
}

class Killed extends Error {}

export async function playHour({ loses, seed, away }: HourTask): Promise<HourLine> {
  const line: HourLine = { flags: {}, firstFight: 0, waits: [], problems: [], starts: 0, errors: [], failure: '' };
  const habits = { loses: new Set(loses), ...(seed && { chance: seededRandom(seed) }) };
  const guideChecker = new GuideChecker();
  let frames = 0;
  for (let storage = {}, now: number | undefined; ; ) {
    const play = await start({ storage, ...(now && { now }) });
    const frame = play.machine.frame.bind(play.machine);
    let left = Number.POSITIVE_INFINITY;
    play.machine.frame = async (seconds) => {
      await frame(seconds);
      frames++;
      if (director.scene === 'battle') line.firstFight ||= frames / 60;
      for (const flag of FLAGS) if (Utils.getRootModel('GuideMgr')?.getFlag(flag)) line.flags[flag] ??= frames / 3600;
      if (guideChecker.look() && away) left = Math.min(left, LAST_MOMENTS);
      if (left-- <= 0) throw new Killed();
    };
    const player = new Newcomer(play, habits);
    guideChecker.listen();
    line.starts++;
    try {
      await player.live(() => FLAGS.every((flag) => flag in line.flags));
    } catch (error) {
      if (!(error instanceof Killed)) line.failure = (error as Error).message;
    }
    line.errors.push(...play.errors());
    line.waits.push(...player.waitingTimes.waits);
    if (left > 0 || line.failure) break;
    storage = { ...play.machine.host.store.entries };
    now = play.machine.now() + away! * 1000;
  }
  line.waits.sort((a, b) => b.seconds - a.seconds);
  return { ...line, problems: [...guideChecker.problems] };
}
