// What a fight as a whole says: its run, its rooms, its pauses, its camera and its panels.
import type { BattleResult, StageType } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import type { Component } from '../engine/component';
import type { Point } from '../engine/node';
import type { RoomRow } from '../tables/stage/RoomConfig';
import type { RoomMgr } from './run/RoomMgr';
import type { Trigger } from './script/Trigger';
import type { RoomObject, SpawnRecord, TriggerRequest, Weapon } from './types';

interface CameraRun {
  /** Seconds. */
  time: number;
  callback?: () => void;
}

declare module '../core/events' {
  interface GameEvents {
    // The run

    ROOM_MGR_INITED: [runner: RoomMgr];
    BATTLE_STAGE_TYPE_CHANGED: [type: StageType];
    BATTLE_RANDOM_SEED_CHANGED: [seed: number];
    ON_BATTLE_READY: [];
    PLAYER_SURRENDER: [];
    START_ROOM_COUNT_DOWN: [seconds: number];
    ON_ROOM_TIME_OUT: [];
    ON_BATTLE_STAGE_OVER: [];
    /** The run is lost. */
    ON_BATTLE_OVER: [];
    EXIT_BATTLE: [stageIndex: number, type: StageType, result: BattleResult];
    BACK_FROM_BATTLE: [stageIndex: number, type: StageType, result: BattleResult];

    // Rooms, in the order of one room's life

    CURR_ROOM_CHANGED: [room: RoomRow];
    SET_BATTLE_CAMERA_AREA: [minX: number, maxX: number];
    ROOM_PREPARED: [];
    START_INIT_ROOM: [room: RoomRow];
    /** Without a trigger when it cannot be loaded. */
    DEFAULT_TRIGGER: [request: TriggerRequest, done?: (trigger?: Trigger) => void];
    BATTLE_START_ROOM: [type: StageType, stageIndex: number, room: string, isContinue: 0 | 1];
    ON_ROOM_START: [];
    ON_FIGHT_START: [];
    ON_ROOM_OVER: [];
    ON_ROOM_FINISHED: [type: StageType, stageIndex: number, room: string];
    UPDATE_STAGE_RECORED: [stageIndex: number, type: StageType, rooms: number];
    SHOW_GO_TIP: [];
    HIDE_GO_TIP: [];
    OPEN_ROOM_DOOR: [];
    CLOSE_ROOM_DOOR: [];

    // Into the room's layers

    ADD_ROLE_TO_ROOM: [object: RoomObject];
    ADD_GROUND_EFFECT_TO_ROOM: [object: RoomObject];
    ADD_TOP_EFFECT_TO_ROOM: [object: RoomObject];
    ADD_HP_BAR_TO_ROOM: [bar: Component];

    // Pauses and control. Every pause needs a resume of its own; control is a plain switch

    PAUSE_BATTLE: [];
    RESUME_BATTLE: [];
    ON_BATTLE_PAUSE: [];
    ON_BATTLE_RESUME: [];
    PAUSE_ENEMY_AI: [];
    RESUME_ENEMY_AI: [];
    ENABLE_CTRL: [];
    DISABLE_CTRL: [];
    BATTLE_AUTO_ATTACK_CHANGED: [on: 0 | 1];
    DEBUG_SLOWLY_ACTION_CHANGED: [];
    DEBUG_BARRIER_COLLIDER_CHANGED: [];

    ON_PRESSED_ATTACK: [];
    PLAYER_TOUCH_MOVE: [];
    PLAYER_CTRL_SLIDE: [dir: Point];
    SHOW_CTRL_SLIDE_EFFECT: [position: Point, dir: Point];
    ON_PRESSED_ULT_SKILL_BTN: [];
    SHOW_JOY_STICK: [];
    HIDE_JOY_STICK: [];
    AUTO_HIDE_HOY_STICK_CHANGED: [hides: boolean];
    ADD_ULT_BTN: [prefab: string];
    SKILLBTN__ADJUST_OVER: [];

    // The camera

    CAMERA_START_FOLLOW: [];
    CAMERA_STOP_FOLLOW: [];
    MOVE_CAMERA_BY: [run: CameraRun & { offsetX: number; offsetY?: number }];
    MOVE_CAMERA_TO: [run: CameraRun & { x: number; y?: number }];
    MOVE_CAMERA_BACK: [seconds: number, callback?: () => void];
    RESET_BATTLE_CAMERA: [];
    BATTLE_CAMERA_MOVED: [x: number, y?: number];
    BATTLE_CAMERA_MOVE_START: [];
    BATTLE_CAMERA_MOVE_OVER: [];
    CAMERA_RADIAL_BLUR: [center: Point, seconds: number, fadeIn?: number, fadeOut?: number, strength?: number];
    CAMERA_GRAY: [seconds?: number];
    RESET_CAMERA_MATERIAL: [];
    SHOW_RED_HUD: [];
    /** The room's backdrop for an ult, at the camera's x, turned to 1 (right) or -1. */
    SHOW_ULT_EFFECT_PANEL: [x: number, facing: number];
    HIDE_ULT_EFFECT_PANEL: [];
    HIDE_ALL_BATTLE_UI: [];
    SHOW_ALL_BATTLE_UI: [];
    HIDE_ALL_BATTLE_BARRIER: [];
    SHOW_ALL_BATTLE_BARRIER: [];

    // Enemies and the room's script

    BATTLE_ENEMY_COUNT_CHANGED: [count: number];
    BATTLE_ENEMY_TOTAL_CHANGED: [total: number];
    ON_ADD_ENEMY: [count: number, record: SpawnRecord];
    ON_ENEMY_COUNT_REDUCE: [count: number];
    [reducedTo: `ON_ENEMY_COUNT_REDUCE_${number}`]: [];
    ON_ENEMY_COUNT_EMPTY: [];
    ON_ENEMY_CLEAR: [];
    NEW_TRIGGER: [request: TriggerRequest, done?: (trigger?: Trigger) => void];
    ON_TRIGGER_CLEAR: [];
    ROOM_EVENT_EXECUTOR_LOCK_OVER: [];
    /** Bounds that are left out are the room's own. */
    SET_CHARACTER_RANGE: [minX?: number, maxX?: number, minY?: number, maxY?: number];
    RESET_CHARACTER_RANGE: [];
    AI_PARAM_CHANGE: [name: string, value: string];
    START_BATTLE_DIALOG: [dialogId: string];
    START_ROOM_TCO: [done: undefined, rarePermille?: number];

    // Choices

    BATTLE_TCO_PANEL_OPENED: [];
    BATTLE_TCO_ITEM_CHOSEN: [];
    GUIDE_FREE_TCO: [];
    START_SKILL_TCO: [pool: readonly string[] | undefined, done?: () => void];
    SKILL_TCO_ITEM_CHOSEN: [];
    ON_ACTIVE_SKILL_CHOSEN: [skillId: string];
    ON_CHOSEN_SPECIAL_EVENTS_ITEM: [item: ItemRecord];
    ON_CHOSEN_EXPERIENCE_ITEM: [skinId: string, weapon: Weapon, rooms: number];
    CLIMB_TOWER_SKIP_ROOM: [skips: boolean, floor?: number];
    SPECIAL_EVENTS_END: [];
    ON_BATTLE_SPECIAL_EVENT_START: [eventId: string, analysisIndex: number];
    ON_BATTLE_ENEMY_BUFF_CHANGED: [buffIds: readonly string[]];
    PLAY_ENEMY_BATTLE_BUFF_ITEM_OUT_ANIM: [];
    PLAY_ENEMY_BATTLE_BUFF_ITEM_OUT_ANIM_OVER: [];

    // Skills and combos

    ACTIVE_SKILL_POINT_CHANGED: [points: number];
    ACTIVE_SKILL_ENERGY_CHANGED: [energy: number];
    ACTIVE_SKILL_POINT_MAX_CHANGED: [most: number];
    ACTIVE_SKILL_ADDED: [skillId: string, level: number];
    ACTIVE_SKILL_LEVEL_CHANGED: [skillId: string, level: number];
    ACTIVE_SKILL_GUIDE: [];
    HIT_COMBO_CHANGED: [count: number];

    // Chests, prisoners, drops

    BATTLE_BOX_OPEN_OVER: [];
    BATTLE_RESCUE_OVER: [];
    BATTLE_RESCUE_COUNT_CHANGED: [count: number];
    UPDATE_ITEM_DROP_COIN: [coinId: string];
    ON_BATTLE_ITEM_DROP: [item: ItemRecord];
    DROP_PLAYER_EXP: [amount: number];

    // The guide

    START_SKILL_GUIDE: [];
    START_ULT_SKILL_GUIDE: [];
    GUIDE_BATTLE_START: [];
    FIRST_GUIDE_START: [];
    GUIDE_DASH_COMPLETE: [];
    GUIDE_KILL_ENEMY_COMPLETE: [];
    ON_GUIDE_ANALITICS: [step: string];
    FUNCTION_BTN_SHOW: [name: string];
    FUNCTION_BTN_CLICK: [name: string];
  }
}
