// Events of items, heroes and equipment. `piece` is the id of one owned piece ("e_3"); `equipmentId` is its kind.
import type { ItemRecord } from '../core/helpers/lists';

declare module '../core/events' {
  interface GameEvents {
    /** Emitted after every grant and every cost, with the requested item. */
    ITEM_ADD: [item: ItemRecord];
    ITEM_DEDUCT: [item: ItemRecord];
    /** Grants items without access to `ItemMgr`. */
    ADD_GAME_ITEM: [id: string, quantity: number, params?: string, obtainWay?: string];
    ADD_GAME_ITEMS: [items: readonly ItemRecord[], obtainWay?: string];
    ON_WAREHOUSE_ITEM_ADD: [id: string, quantity: number, params?: string];
    ON_WAREHOUSE_ITEM_DEDUCT: [id: string, quantity: number, params?: string];

    /** With `id`: its new balance. Without: everything that shows an amount must refresh. */
    UPDATE_ECONOMIC_VALUE: [id?: string, balance?: number];
    ON_RESOURCE_OBTAIN: [id: string, amount: number, obtainWay?: string];
    ON_RESOURCE_CONSUME: [id: string, amount: number, consumeWay?: string];
    /** Stamina. */
    PLAY_POINT_CHANGED: [now: number, before: number];
    ENERGY_EXCHANGE_TIMES_CHANGED: [count: number];
    BUY_ENERGY: [record: { taskEventType: 'energyAdd'; num: number }];

    ON_HERO_ADD: [hero: string];
    CURR_HERO_CHANGED: [hero: string];
    /** Without arguments if her degree was upgraded. */
    HERO_LEVEL_UP: [hero?: string, level?: number];
    HERO_ULT_SKILL_SELECT: [];
    /** A hero wears something else, or a piece has changed. */
    UPDATE_HERO_EQUIPMENT: [piece?: string];
    CHANGE_HERO_EQUIPMENT: [];
    EQUIPED_EQUIPMENT_REMOVE: [piece: string];
    /** All ornament slots are taken: the player chooses which one to replace. */
    EQUIPMENT_SET_POSITION: [piece: string, type: string];
    SELECT_CHANGE_EQUIPMENT: [piece: string];

    ON_EQUIPMENT_ADD: [equipmentId: string];
    /** Emitted once per grant, with all new pieces. */
    ON_EQUIPMENT_ADDED: [pieces: readonly ItemRecord[]];
    ON_EQUIPMENT_LEVEL_UP: [piece: string];
    REMOVE_EQUIPMENT: [piece: string];
    ON_EQUIPMENT_REMOVE: [id: string, quantity: number, piece: string];
    /** Shows the refund for a removed piece. */
    CHECK_RETURN_EQUIP_RESOURCE: [];
    EQUIPMENT_SUBMIT_EXP_ITEM: [];
    EQUIPMENT_ADD_EXP_ITEM: [];
    EQUIPMENT_GEM_INLAY_OVER: [];
    EQUIPMENT_GEM_LOCK_UPDATA: [];

    ON_ITEM_SYNTHESIS_SUCCESS: [granted: readonly ItemRecord[], formula: string];
    SYNTHESIS_ITEM_ADD: [slot: number];
    SYNTHESIS_ITEM_REMOVE: [slot: number];

    HERO_ADD_SUMMON: [effect: string, quantity: number, again?: string];
    HERO_REMOVE_SUMMON: [effect: string, quantity: number, again?: string];
  }
}
