// What is said on the bus about stages between and around the fights, and by the offers of upgrades in them.
import type { StageType } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import type { StageEndRecord } from '../fight/types';
import type { HeroInfo, StageParams, StageStartRecord, UpgradeChoice } from './types';

declare module '../core/events' {
  interface GameEvents {
    ON_STAGE_START: [record: StageStartRecord];
    STAGE_PASS: [index: number, type: StageType, params: StageParams, hero: HeroInfo];
    /** `STAGE_PASS_main` */
    [passed: `STAGE_PASS_${string}`]: [index: number, params: StageParams, hero: HeroInfo];
    /** However the run has ended. */
    ON_STAGE_END: [record: StageEndRecord];
    /** The type comes first here, the index elsewhere. */
    ON_STAGE_FIRST_PASS: [type: StageType, index: number, params: StageParams, hero: HeroInfo];
    ADVENTURE_STAGE_REWARD_CLAIMED: [type: StageType, index: number, granted: readonly ItemRecord[]];
    ADVENTURE_STAGE_EXTRA_REWARD_CLAIMED: [type: StageType, index: number, granted: readonly ItemRecord[]];

    START_CHAPTER_SWEEPING: [record: { taskEventType: 'chapterSweep' }];
    /** Its reward is claimed. */
    ADVENTURE_STAGE_SWEEPING_OVER: [type: StageType, index: number];
    /** There was too little stamina for a sweep. */
    OPEN_EXCHANGE_ENERGY_PANEL: [];

    START_OPEN_STAGE_INFO: [type: StageType, index: number];
    STAGE_INFO_OPENED: [type: StageType, index: number];

    /** Asks for an offer of upgrades; without a pool, of all. The chance of a rare one is in thousandths. */
    START_TCO: [pool: readonly string[] | undefined, done: () => void, rareChance?: number];
    PLAYER_CHOSEN_TCO_ITEM: [id: string];
    BATTLE_TCO_OVER: [];
    TCO_CHOSEN_LIST_CHANGED: [];
    ON_CHOSEN_TCO_ITEM: [choices: readonly UpgradeChoice[], id: string];
    ON_TCO_ITEM_CHOSEN: [id: string];
  }
}
