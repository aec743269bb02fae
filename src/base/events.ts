// Events of the village. `index`: place of a building, "0" to "24". `unitId`: its kind, shared by several buildings.
import type { Point } from '../engine/node';
import type { MainSceneUnitRow } from '../tables/base/MainSceneUnitConfig';
import type { MainSceneUnitPublicRow } from '../tables/base/MainSceneUnitPublicConfig';
import type { Building } from './types';

declare module '../core/events' {
  interface GameEvents {
    // Buildings

    UNIT_BUILD_START: [building: Building];
    /** Emitted right after `ADD_BUILD_UNIT` and `ADD_BUILD_UNIT_kindWoodBuilding1`. */
    UNIT_BUILD_OVER: [building: Building];
    ADD_BUILD_UNIT: [unitId: string];
    [built: `ADD_BUILD_UNIT_${string}`]: [];
    UNIT_UPGRADE_START: [building: Building];
    UNIT_UPGRADE_OVER: [building: Building];
    UNIT_REPAIR_START: [building: Building];
    UNIT_REPAIR_OVER: [building: Building];
    /** Also emitted after a repair, with the unchanged level. */
    UPDATE_BUILD_LEVEL: [index: string, unitId: string, level: number, row: MainSceneUnitRow];
    /** Opens a building as if the player had tapped it. */
    ON_CLICK_UNIT: [index: string];
    /** A worker has finished a round: its building can be collected. */
    POLLET_FINISH_WORK: [];
    COLLECT_RESOURCE_SUCCESS: [];

    UPGRADE_TECHNOLOGY_OVER: [id: string, unitClass: string, level: number, row: MainSceneUnitPublicRow];
    SELECT_TECH: [id: string];

    WORK_SHOP_CLICK_DRAW: [];
    /** Emitted on every press of the button, whatever the result. */
    WORK_SHOP_TRY_MAKE: [];
    WORK_SHOP_START_MAKE: [pickaxe: string];
    /** Emitted for each pickaxe. */
    WORK_SHOP_OVER_MAKE: [];
    WORK_SHOP_CLAIM_WORK: [];

    START_MINING: [pickaxe: string, mine: string];
    /** The minerals were claimed. */
    MINING_OVER: [mine: string];
    UNIT_MINING_CLICK_TOOLS: [pickaxe: string];
    UPDATE_PICKAXE_ID: [pickaxe: string];
    UNIT_MINING_START_WORK: [];
    UNIT_MINING_OVER_WORK: [];
    UNIT_MINING_ADD_SPEED_WORK: [];
    UNIT_MINING_CLAIM_WORK: [];

    // Main scene. When it opens, it emits `MAIN_SCENE_OPEN_OVER` first, then the next three in this order.

    AFTER_MAIN_SCENE_OPEN: [];
    CHECK_ACTIVITY_AUTO_OPEN: [];
    CHECK_ONFFLINE_REWARD: [];
    CHEKC_UNLOCK_UNIT: [];
    UNIT_LOAD_CURR_ROOM: [];
    /** "x:y:zoom:factor"; a factor of 2 takes twice as long. */
    MAIN_CAMEA_LOOK: [place: string];
    MAIN_SCANE_CAMERA_LOOK_POSITION: [point: Point];

    // Developer panel

    /** Toggles a part of the HUD: "top", "down", "left", "right" or "frEffect". */
    GM_HUD_SHOW: [part: string];
    GM_ALL_UNIT_UNLOCK: [];
  }
}
