// Types shared by the stage map and the fight.
import type { StageType } from '../core/GameEnum';

/** Set at the start of a stage and kept for the whole run. */
export type StageParams = Record<string, unknown>;

export interface HeroInfo {
  heroId: string;
  heroFightPoint: number;
}

export interface StageStartRecord {
  stageType: StageType;
  stageIndex: number;
  stageRecord: number;
  /** 1 if an interrupted run continues. */
  isContinue: 0 | 1;
  heroId: string;
  /** Only set if a run continues. */
  heroFightPoint?: number | undefined;
}

export interface UpgradeChoice {
  id: string;
  weight: number;
  isRare: boolean;
  /** Costs a video. */
  isVideo: boolean;
  damageTags?: string | undefined;
}
