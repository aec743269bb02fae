// Somebody who lives with the game for weeks. He opens it some times a day, follows the guide, takes what is ripe, spends what
// he has, fights while there is stamina, and closes it again. He acts by taps alone.
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import type { Play } from '../driver/Play';
import { enterStage } from '../players/enterStage';
import { Fighter } from '../players/Fighter';
import { Hands } from '../players/Hands';
import { Villager } from '../players/Villager';
import { Closed } from './Accidents';
import { Answers } from './Answers';
import { type Chore, chores } from './chores';
import { recommendedStrength, strength } from './strength';

export interface Habits {
  name: string;
  /** Hours at which he opens the game. */
  visits: readonly number[];
  /** So long he stays, at most. */
  minutes: number;
  /** In the first minutes he also plays stages that he has won before. */
  replays: number;
  videos: boolean;
  /** Whatever can happen to a phone happens to his. */
  isClumsy?: boolean;
}

/** What he knows from one visit to the next. */
export interface Memory {
  /** Coins that he got on the day before. */
  earned: number;
  /** Stages in which the switch for auto-battle failed him. */
  byHand: Set<number>;
  /** Stages that were too hard also by hand, and how strong he was then. */
  lost: Map<number, { strength: number; level: number }>;
}

/** Than at the last try, before he tries a stage again: by a better piece, or by levels. */
const STRONGER = { times: 1.15, levels: 2 };
/** A chore that has failed or changed nothing so often is left alone for the rest of the visit. */
const TRIES = 2;
const LAST_STAGE = 24;

export class Dweller {
  readonly hands: Hands;
  readonly villager: Villager;
  private readonly answers: Answers;
  private readonly done = new Map<Chore, number>();
  private readonly hindered = new Set<Chore>();
  private readonly vain = new Map<Chore, number>();
  /** All that he did, in its order. */
  readonly deeds: string[] = [];
  private readonly troubles: string[] = [];
  /** Minutes, by what he did. */
  readonly spent: Record<string, number> = {};

  constructor(
    readonly play: Play,
    readonly habits: Habits,
    readonly memory: Memory,
  ) {
    this.hands = new Hands(play);
    this.villager = new Villager(play);
    this.answers = new Answers(this.hands, habits.videos);
  }

  /** Until there is nothing to do, or his time is over. */
  async stay(): Promise<void> {
    const end = director.frames + this.habits.minutes * 3600;
    while (director.frames < end) {
      await this.hands.untilFree();
      const from = director.frames;
      const what = await this.doNext();
      if (!what) break;
      this.spent[what] = (this.spent[what] ?? 0) + (director.frames - from) / 3600;
    }
  }

  /** What stood in his way. */
  get complaints(): string[] {
    return [...this.troubles, ...this.hands.troubles];
  }

  /** Returns what it was. */
  private async doNext(): Promise<string | undefined> {
    const over = this.hands.openPanel?.name ?? 'guide';
    if (director.scene === 'battle') {
      await this.finishFight();
      return 'fight';
    }
    if (await this.answers.give()) return over;
    const chore = chores.find((one) => this.mayDo(one) && one.isDue(this));
    if (chore) await this.work(chore);
    return chore?.name;
  }

  private mayDo(chore: Chore): boolean {
    const since = (director.frames - (this.done.get(chore) ?? Number.NEGATIVE_INFINITY)) / 60;
    return since >= (chore.rest ?? 0) && (this.vain.get(chore) ?? 0) < TRIES;
  }

  private async work(chore: Chore): Promise<void> {
    const before = describeOwned();
    let isInVain = false;
    try {
      await chore.do(this);
    } catch (error) {
      if (error instanceof Closed) throw error;
      isInVain = true;
      // Something may have come up just then; whoever is hindered twice complains.
      if (this.hindered.has(chore)) this.troubles.push(`${chore.name}: ${(error as Error).stack}`);
      this.hindered.add(chore);
    }
    this.done.set(chore, director.frames);
    if (isInVain || describeOwned() === before) this.vain.set(chore, (this.vain.get(chore) ?? 0) + 1);
    else {
      this.vain.clear();
      this.deeds.push(chore.name);
    }
  }

  /** That he can count on: as many as yesterday, or what the huts bring while he is there. */
  get coinsADay(): number {
    const { visits, minutes } = this.habits;
    const ofHuts = visits.length * minutes * Utils.getRootModel('UnitCollectMgr')!.getAllUnitCollectVelocity();
    return Math.max(this.memory.earned, ofHuts);
  }

  /** That stage was too hard for him, and he isn't much stronger. */
  private isHard(stage: number): boolean {
    const then = this.memory.lost.get(stage);
    return then !== undefined && strength() <= STRONGER.times * then.strength && level() < then.level + STRONGER.levels;
  }

  /** The level at which he tries the next stage again, if it was too hard for him. */
  get levelToTry(): number | undefined {
    const next = Utils.getRootModel('AdventureMgr')!.curr_stage;
    return this.isHard(next) ? this.memory.lost.get(next)!.level + STRONGER.levels : undefined;
  }

  /** He failed there, or the map says so. */
  get isTooWeak(): boolean {
    const next = Utils.getRootModel('AdventureMgr')!.curr_stage;
    return this.isHard(next) || strength() < recommendedStrength(next);
  }

  /** The furthest stage that isn't too hard for him. */
  async fight(): Promise<void> {
    let stage = Math.min(Utils.getRootModel('AdventureMgr')!.curr_stage, LAST_STAGE);
    while (stage > 1 && this.isHard(stage)) stage--;
    await enterStage(this.play, stage);
    await this.finishFight();
  }

  private async finishFight(): Promise<void> {
    const videos = this.habits.videos && !this.habits.isClumsy;
    // Whom the switch has failed once takes the sword into his own hand.
    const { byHand, lost } = this.memory;
    const auto = !byHand.has(Utils.getRootModel('AdventureMgr')!.curr_stage);
    const { result } = await new Fighter(this.play, { auto, videos, coins: videos }).fight();
    // Of a run that was left and went on later, only its end tells the stage.
    const stage = Utils.getRootModel('AdventureMgr')!.getStartStageIndex();
    this.deeds.push(`${result} ${stage}`);
    if (result === 'lost' && auto) byHand.add(stage);
    else if (result === 'lost') lost.set(stage, { strength: strength(), level: level() });
    await this.play.until(() => director.scene === 'main' && !director.root.find('TransformScene'), 20);
  }
}

const level = () => Utils.getRootModel('HeroMgr')!.getCurrHeroLevel();

/** Whatever a chore changes. */
function describeOwned(): string {
  const data = Utils.getRootModel('DataMgr')!;
  return JSON.stringify(data.moduleNameList.map((name) => data.getModuleSaveData(name)));
}
