// What other folders may ask of the managers here, which they find by name:
// `Utils.getRootModel('GameConditionMgr')`.
import type { Callbacks } from '../items/types';

/** `GameConditionMgr`. Conditions are cells of tables: "buildLevel:kindWood-3:2|guideEnd:can_battle". */
export interface Conditions {
  /** 1 when all of them hold. */
  checkConditions(conditions: string | undefined): number;
  checkCondition(condition: string | undefined): number;
  /** Up to the aim. */
  getConditionCompleteCount(condition: string): number;
  getConditionsAimCount(conditions: string | undefined): number;
}

/** `UiUnlockMgr`. Tags are rows of the table of unlocks. */
export interface Unlocks {
  checkUnlock(tag: string): boolean;
  getLockTip(tag: string): string;
  /** After which event a locked part looks again. */
  getLockOnEvent(tag: string): string | undefined;
}

export interface ExtraRewardRequest extends Callbacks {
  /** Which offer asks: one of `EXTRA_REWARD_SCENE`. */
  rewardScene: string;
  /** One of `EXTRA_REWARD_MODE`; a video when it is missing. */
  rewardMode?: number;
}

/** `ExtraRewardMgr`: every reward for a video. */
export interface ExtraRewards {
  /** Watched to the end since midnight. */
  readonly video_reward_times: number;
  getExtraReward(request: ExtraRewardRequest): void;
}

/** `GuideMgr`. */
export interface Guide {
  /** The lesson that runs or comes next, and the one that runs. */
  readonly main_step: string;
  readonly currGuideId: string | undefined;
  /** 1 once it is set. */
  getFlag(name: string): number;
  /** Whether a step is running. */
  checkIsGuideNow(): boolean;
  isCurrGuide(step: string): number;
  /** Whether a step begins as soon as that happens. */
  waitsFor(event: string): boolean;
  /** Whether no tap reaches the game: there is only something to be watched or heard. */
  readonly catchesAll: boolean;
}

/** `GotoMgr`. */
export interface Goto {
  /** "openPanel|AdventurePanel", "openUnitPanel|kindWood;<:5", "FocusUI|bottom:360:170:1" or "closePanel". */
  goto(link: string): void;
}

/** `StoryMgr`. */
export interface Stories {
  playStory(id: string, onEnd?: () => void, onMissing?: () => void): void;
  /** `onClose` also comes when there is no such cartoon. */
  playCartoonStory(prefab: string, canSkip: boolean, onLoaded?: () => void, onClose?: () => void): void;
}

/** `ShopMgr`. */
export interface Shop {
  /** Whether coins are offered for a video now. */
  canExchangeCoin(): boolean;
  hasRedPoint(): number;
  /** Seconds until an offer that rests can be had again; 0 when none rests. */
  getNextRewardTime(): number;
}

/** `TreasureBoxMgr`. */
export interface Chests {
  /** Seconds until the rare chest opens for a video alone. */
  getRareBoxLastTime(): number;
}

/** `DailySigninMgr`. */
export interface DailySignin {
  isUnlock(): boolean;
  /** Whether today's reward has been taken. */
  isDailySignIn(): boolean;
}
