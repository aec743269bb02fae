// Simulates the days of a player. Each visit starts the game with the data that the previous one saved.
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { start } from '../start';
import { Accidents, Closed } from './Accidents';
import { BalanceChecker } from './BalanceChecker';
import { describeBlockedPurchases } from './blockedPurchases';
import { FirstTimes } from './FirstTimes';
import { listWorn } from './gear';
import { describeGoal } from './goal';
import { type Habits, LongTermPlayer, type Memory } from './LongTermPlayer';
import { strength } from './strength';

const HOUR = 3600_000;
/** A Monday. */
const FIRST_DAY = new Date(2026, 0, 5).getTime();

export interface DayLine {
  day: number;
  news: string[];
  goal: string;
  /** Next purchases that he can't pay yet, and for how long. */
  blockedPurchases: string[];
  /** Minutes of play; `spent` splits them by activity. */
  minutes: number;
  spent: Record<string, number>;
  tree: number;
  stage: number;
  hero: number;
  strength: number;
  /** Worn equipment with levels and qualities. */
  worn: string[];
  coins: number;
  /** Coins per minute from all huts. */
  income: number;
  actions: string[];
  /** Complaints, wrong balances and errors in the log. */
  problems: string[];
  /** Characters in the device's storage. */
  saved: number;
  /** Cost of the simulation: seconds, and megabytes of heap at the end of the day. */
  seconds: number;
  heap: number;
}

export async function* live(habits: Habits, days: number): AsyncGenerator<DayLine> {
  const memory: Memory = { earned: 0, byHand: new Set(), lost: new Map() };
  const firstTimes = new FirstTimes();
  const balanceChecker = new BalanceChecker();
  const accidents = habits.isClumsy ? new Accidents() : undefined;
  let storage: Record<string, string> = { yinsi_agree: 'true' };
  for (let day = 1; day <= days; day++) {
    const begin = performance.now();
    let levelToTry: number | undefined;
    const line = { minutes: 0, spent: {} as Record<string, number>, ...noNews() };
    for (const hour of habits.visits) {
      // Removes the previous game, so that it doesn't react to events of the new one.
      if (storage.miniAccount) director.root.destroy();
      const now = FIRST_DAY + (24 * (day - 1) + hour) * HOUR;
      const play = await start({ storage, now: accidents?.clock(now) ?? now, answers: accidents?.answers() ?? {} });
      const player = new LongTermPlayer(play, habits, memory);
      const isIn = () => ['main', 'battle'].includes(director.scene) && !director.root.find('TransformScene');
      GlobalEvent.once('PLAYER_DATA_LOADED', balanceChecker.begin, balanceChecker);
      firstTimes.begin();
      await play.until(isIn, 30);
      accidents?.begin(play);
      try {
        await player.stay();
        play.machine.host.hide();
        await play.frames(1);
      } catch (error) {
        if (!(error instanceof Closed)) throw error;
      }
      balanceChecker.end();
      storage = { ...play.machine.host.store.entries };
      line.news.push(...firstTimes.tell());
      levelToTry = player.levelToTry;
      line.minutes += director.frames / 3600;
      line.actions.push(...player.actions);
      line.problems.push(...balanceChecker.problems.splice(0), ...player.allProblems, ...play.errors());
      for (const [what, minutes] of Object.entries(player.spent)) line.spent[what] = (line.spent[what] ?? 0) + minutes;
    }
    memory.earned = balanceChecker.earned;
    const blockedPurchases = describeBlockedPurchases(memory.earned, levelToTry);
    balanceChecker.earned = 0;
    const saved = Object.values(storage).join('').length;
    const seconds = (performance.now() - begin) / 1000;
    globalThis.gc?.();
    const heap = process.memoryUsage().heapUsed / 2 ** 20;
    yield { day, ...line, ...describe(), blockedPurchases, saved, seconds, heap };
  }
}

const noNews = (): Pick<DayLine, 'news' | 'actions' | 'problems'> => ({ news: [], actions: [], problems: [] });

function describe() {
  const heroes = Utils.getRootModel('HeroMgr')!;
  return {
    tree: Utils.getRootModel('NewUnitMgr')!.getLogicUnit('0')!.getLevel(),
    stage: Utils.getRootModel('AdventureMgr')!.curr_stage - 1,
    hero: heroes.getCurrHeroLevel(),
    strength: strength(),
    worn: listWorn(),
    coins: Utils.getRootModel('Economic')!.getResource('coin'),
    income: Math.round(Utils.getRootModel('UnitCollectMgr')!.getAllUnitCollectVelocity()),
    goal: describeGoal(),
  };
}
