// What the map of stages and the fight hand to each other.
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
