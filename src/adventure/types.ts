// What other folders may ask of the managers here, which they find by name: `Utils.getRootModel('AdventureMgr')`.
import type { StageType } from '../core/GameEnum';

/** Given at a stage's start and carried through the run. */
export type StageParams = Record<string, unknown>;

export interface HeroInfo {
  heroId: string;
  heroFightPoint: number;
}

export interface StageStartRecord {
  stageType: StageType;
  stageIndex: number;
  stageRecord: number;
  /** 1: a run that was left goes on. */
  isContinue: 0 | 1;
  heroId: string;
  /** Known when a run goes on. */
  heroFightPoint?: number | undefined;
}

/** One card of an offer of upgrades. */
export interface UpgradeChoice {
  id: string;
  weight: number;
  isRare: boolean;
  /** Taken for a video. */
  isVideo: boolean;
  damageTags?: string | undefined;
}

/** `AdventureMgr`. */
export interface Adventure {
  /** The first main stage that is not yet won. */
  curr_stage: number;
  isUnlock(): boolean;
  isStagePassed(type: StageType, index: number): number;
  /** Normal rooms count from 1. */
  isRoomPassed(type: StageType, index: number, room: number): number;
  getWaitRescuePolletCount(type: StageType, index: number): number;
  startBattle(type: StageType, index: number): void;
  /** A weapon to try is offered only at 0. */
  GetExperienceCd(): number;
  ResetExperienceCd(): void;
}

/** `StageMgr`. */
export interface LeftRun {
  getStageTempData(): string | null;
  setStageTempData(record: string): void;
  clearStageTempData(): void;
}

/** `TCOMgr`: the upgrades of a run. */
export interface Upgrades {
  /** In the order in which they were first taken. */
  readonly tcoChosenList: readonly string[];
  /** By upgrade, each encoded. */
  readonly tcoLevelList: Readonly<Record<string, number>>;
  getTcoLevel(id: string): number;
  getTcoName(id: string): string;
  getTcoDesc(id: string, level: number): string;
  refreshChoices(): UpgradeChoice[] | undefined;
  /** Whether other cards can be had without a video. */
  checkIsTcoFree(): boolean;
  addStageFreeTimes(): void;
  /** Goes on with a run that was left. */
  setTcoInfo(chosen: readonly string[], levels: Readonly<Record<string, number>>): void;
}
