// Simulated player over several weeks. He opens the game a few times a day, follows the guide, collects, spends, fights
// while he has stamina, and closes it again. He only acts by taps.
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import type { Play } from '../driver/Play';
import { enterStage } from '../players/enterStage';
import { Fighter } from '../players/Fighter';
import { PanelHelper } from '../players/PanelHelper';
import { Villager } from '../players/Villager';
import { Closed } from './Accidents';
import { type Chore, chores } from './chores';
import { PanelAnswers } from './PanelAnswers';
import { recommendedStrength, strength } from './strength';

export interface Habits {
  name: string;
  /** Hours of the day at which he opens the game. */
  visits: readonly number[];
  /** Maximum length of a visit. */
  minutes: number;
  /** Minutes at the start of a visit in which he also repeats completed stages. */
  replays: number;
  videos: boolean;
  /** Suffers all accidents of `Accidents`. */
  isClumsy?: boolean;
}

/** Kept between visits. */
export interface Memory {
  /** Coins earned on the previous day. */
  earned: number;
  /** Stages that he lost with auto-battle. */
  byHand: Set<number>;
  /** Stages that he also lost by hand, with his strength and level at that time. */
  lost: Map<number, { strength: number; level: number }>;
}

/** Growth since the last defeat after which he tries a stage again: strength as a factor, or hero levels. */
const STRONGER = { times: 1.15, levels: 2 };
/** Number of failed or useless attempts after which he gives up a chore for this visit. */
const TRIES = 2;
const LAST_STAGE = 24;

export class LongTermPlayer {
  readonly panelHelper: PanelHelper;
  readonly villager: Villager;
  private readonly answers: PanelAnswers;
  private readonly done = new Map<Chore, number>();
  private readonly failed = new Set<Chore>();
  private readonly useless = new Map<Chore, number>();
  readonly actions: string[] = [];
  private readonly problems: string[] = [];
  /** Minutes by activity. */
  readonly spent: Record<string, number> = {};

  constructor(
    readonly play: Play,
    readonly habits: Habits,
    readonly memory: Memory,
  ) {
    this.panelHelper = new PanelHelper(play);
    this.villager = new Villager(play);
    this.answers = new PanelAnswers(this.panelHelper, habits.videos);
  }

  /** Plays until there is nothing to do or his time is over. */
  async stay(): Promise<void> {
    const end = director.frames + this.habits.minutes * 3600;
    while (director.frames < end) {
      await this.panelHelper.untilFree();
      const from = director.frames;
      const what = await this.doNext();
      if (!what) break;
      this.spent[what] = (this.spent[what] ?? 0) + (director.frames - from) / 3600;
    }
  }

  get allProblems(): string[] {
    return [...this.problems, ...this.panelHelper.problems];
  }

  /** Returns the name of the activity, or undefined if there is none. */
  private async doNext(): Promise<string | undefined> {
    const over = this.panelHelper.openPanel?.name ?? 'guide';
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
    return since >= (chore.rest ?? 0) && (this.useless.get(chore) ?? 0) < TRIES;
  }

  private async work(chore: Chore): Promise<void> {
    const before = describeOwned();
    let isUseless = false;
    try {
      await chore.do(this);
    } catch (error) {
      if (error instanceof Closed) throw error;
      isUseless = true;
      // Reported only the second time, because a panel may have opened just then.
      if (this.failed.has(chore)) this.problems.push(`${chore.name}: ${(error as Error).stack}`);
      this.failed.add(chore);
    }
    this.done.set(chore, director.frames);
    if (isUseless || describeOwned() === before) this.useless.set(chore, (this.useless.get(chore) ?? 0) + 1);
    else {
      this.useless.clear();
      this.actions.push(chore.name);
    }
  }

  /** Expected coins per day: yesterday's, or what the huts produce during his visits. */
  get coinsADay(): number {
    const { visits, minutes } = this.habits;
    const ofHuts = visits.length * minutes * Utils.getRootModel('UnitCollectMgr')!.getAllUnitCollectVelocity();
    return Math.max(this.memory.earned, ofHuts);
  }

  /** He lost this stage and isn't much stronger yet. */
  private isHard(stage: number): boolean {
    const then = this.memory.lost.get(stage);
    return then !== undefined && strength() <= STRONGER.times * then.strength && level() < then.level + STRONGER.levels;
  }

  /** Hero level at which he tries the next stage again, if he lost it. */
  get levelToTry(): number | undefined {
    const next = Utils.getRootModel('AdventureMgr')!.curr_stage;
    return this.isHard(next) ? this.memory.lost.get(next)!.level + STRONGER.levels : undefined;
  }

  /** He lost the next stage, or the map recommends more strength. */
  get isTooWeak(): boolean {
    const next = Utils.getRootModel('AdventureMgr')!.curr_stage;
    return this.isHard(next) || strength() < recommendedStrength(next);
  }

  /** Plays the furthest stage that he hasn't lost. */
  async fight(): Promise<void> {
    let stage = Math.min(Utils.getRootModel('AdventureMgr')!.curr_stage, LAST_STAGE);
    while (stage > 1 && this.isHard(stage)) stage--;
    await enterStage(this.play, stage);
    await this.finishFight();
  }

  private async finishFight(): Promise<void> {
    const videos = this.habits.videos && !this.habits.isClumsy;
    // Fights by hand if auto-battle has lost this stage before.
    const { byHand, lost } = this.memory;
    const auto = !byHand.has(Utils.getRootModel('AdventureMgr')!.curr_stage);
    const { result } = await new Fighter(this.play, { auto, videos, coins: videos }).fight();
    // Read after the fight, because it may have been a resumed run of another stage.
    const stage = Utils.getRootModel('AdventureMgr')!.getStartStageIndex();
    this.actions.push(`${result} ${stage}`);
    if (result === 'lost' && auto) byHand.add(stage);
    else if (result === 'lost') lost.set(stage, { strength: strength(), level: level() });
    await this.play.until(() => director.scene === 'main' && !director.root.find('TransformScene'), 20);
  }
}

const level = () => Utils.getRootModel('HeroMgr')!.getCurrHeroLevel();

/** All saved data, to see whether a chore has changed anything. */
function describeOwned(): string {
  const data = Utils.getRootModel('DataMgr')!;
  return JSON.stringify(data.moduleNameList.map((name) => data.getModuleSaveData(name)));
}
