// The first hour of a simulated player, from opening the address until the guide has nothing left to teach.
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { sameChance } from '../../src/engine/host/chance';
import { tables } from '../../src/tables';
import type { Wait } from '../players/Gains';
import { Newcomer } from '../players/Newcomer';
import { start } from '../start';
import { Witness } from './Witness';

const FLAGS = Object.values(tables.GuideConfig).flatMap(({ finishFlag }) => finishFlag ?? []);
/** Frames from a new step of the guide to the end of the game. */
const LAST_MOMENTS = 20;

export interface HourTask {
  /** Main stages whose first fight he loses. */
  loses?: readonly number[];
  /** Taps at random between the lessons; each seed makes other ones. */
  seed?: number;
  /**
   * The game ends under him at every step of the guide, once while it waits and once while it runs, and he opens it again
   * after so many seconds.
   */
  away?: number;
}

export interface HourLine {
  /** Minutes of play until each flag was there. */
  flags: Record<string, number>;
  /** Seconds from opening the address to his first fight. */
  firstFight: number;
  /** The longest first. */
  waits: Wait[];
  /** What should not have happened to him. */
  faults: string[];
  starts: number;
  errors: string[];
  /** Why he did not learn everything. */
  failure: string;
}

class Killed extends Error {}

export async function playHour({ loses, seed, away }: HourTask): Promise<HourLine> {
  const line: HourLine = { flags: {}, firstFight: 0, waits: [], faults: [], starts: 0, errors: [], failure: '' };
  const habits = { loses: new Set(loses), ...(seed && { chance: sameChance(seed) }) };
  const witness = new Witness();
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
      if (witness.look() && away) left = Math.min(left, LAST_MOMENTS);
      if (left-- <= 0) throw new Killed();
    };
    const player = new Newcomer(play, habits);
    witness.listen();
    line.starts++;
    try {
      await player.live(() => FLAGS.every((flag) => flag in line.flags));
    } catch (error) {
      if (!(error instanceof Killed)) line.failure = (error as Error).message;
    }
    line.errors.push(...play.errors());
    line.waits.push(...player.gains.waits);
    if (left > 0 || line.failure) break;
    storage = { ...play.machine.host.store.entries };
    now = play.machine.now() + away! * 1000;
  }
  line.waits.sort((a, b) => b.seconds - a.seconds);
  return { ...line, faults: [...witness.faults] };
}
