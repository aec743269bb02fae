// Events of stages, outside of fights, and of upgrade offers.
import type { StageType } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import type { StageEndRecord } from '../fight/types';
import type { HeroInfo, StageParams, StageStartRecord, UpgradeChoice } from './types';

declare module '../core/events' {
  interface GameEvents {
    ON_STAGE_START: [record: StageStartRecord];
    STAGE_PASS: [index: number, type: StageType, params: StageParams, hero: HeroInfo];
    /** E.g. `STAGE_PASS_main`. */
    [passed: `STAGE_PASS_${string}`]: [index: number, params: StageParams, hero: HeroInfo];
    /** Emitted however the run ended. */
    ON_STAGE_END: [record: StageEndRecord];
    /** Type first, unlike `STAGE_PASS`. */
    ON_STAGE_FIRST_PASS: [type: StageType, index: number, params: StageParams, hero: HeroInfo];
    ADVENTURE_STAGE_REWARD_CLAIMED: [type: StageType, index: number, granted: readonly ItemRecord[]];
    ADVENTURE_STAGE_EXTRA_REWARD_CLAIMED: [type: StageType, index: number, granted: readonly ItemRecord[]];

    START_CHAPTER_SWEEPING: [record: { taskEventType: 'chapterSweep' }];
    /** The sweep's reward was claimed. */
    ADVENTURE_STAGE_SWEEPING_OVER: [type: StageType, index: number];
    /** Too little stamina for a sweep. */
    OPEN_EXCHANGE_ENERGY_PANEL: [];

    START_OPEN_STAGE_INFO: [type: StageType, index: number];
    STAGE_INFO_OPENED: [type: StageType, index: number];

    /** Requests an upgrade offer. `pool`: ids to offer, all by default. `rareChance` is in thousandths. */
    START_TCO: [pool: readonly string[] | undefined, done: () => void, rareChance?: number];
    PLAYER_CHOSEN_TCO_ITEM: [id: string];
    BATTLE_TCO_OVER: [];
    TCO_CHOSEN_LIST_CHANGED: [];
    ON_CHOSEN_TCO_ITEM: [choices: readonly UpgradeChoice[], id: string];
    ON_TCO_ITEM_CHOSEN: [id: string];
  }
}
