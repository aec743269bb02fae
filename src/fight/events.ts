// Events of battles on the global bus, by subject.
import type { BattleResult, StageType } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import type { Range } from '../data/cells';
import type { Component } from '../engine/component';
import type { Node, Point } from '../engine/node';
import type { RoomRow } from '../tables/stage/RoomConfig';
import type { AIEnemy } from './ai/enemy/AIEnemy';
import type { BattleEffect } from './effects/BattleEffect';
import type { Ghost } from './effects/Ghost';
import type { RangeTip } from './effects/RangeTip';
import type { Character } from './fighters/Character';
import type { Role } from './fighters/Role';
import type { DropItem } from './loot/DropItem';
import type { BattleBarrier } from './objects/BattleBarrier';
import type { RoomMgr } from './run/RoomMgr';
import type { Trigger } from './script/Trigger';
import type {
  BarrierRequest,
  BulletRequest,
  DropRecord,
  EffectRequest,
  GhostRequest,
  RangeTipRequest,
  RoomObject,
  SpawnRecord,
  TriggerRequest,
  UnitRequest,
  Weapon,
} from './types';

interface CameraPan {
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

    // Rooms, in order of occurrence

    CURR_ROOM_CHANGED: [room: RoomRow];
    SET_BATTLE_CAMERA_AREA: [minX: number, maxX: number];
    ROOM_PREPARED: [];
    START_INIT_ROOM: [room: RoomRow];
    /** `done` gets no trigger if it can't be loaded. */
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
    /** Omitted bounds are those of the room. */
    SET_CHARACTER_RANGE: [minX?: number, maxX?: number, minY?: number, maxY?: number];
    RESET_CHARACTER_RANGE: [];

    // Spawning

    NEW_BATTLE_EFFECT: [request: EffectRequest];
    NEW_MAGIC_UNIT: [request: UnitRequest];
    NEW_BULLET: [request: BulletRequest];
    NEW_GHOST: [request: GhostRequest];
    NEW_RANGE_TIP: [request: RangeTipRequest];
    SHOW_DEBUG_RANGE_TIP: [range: Range, launcher: Role, dir: Point];
    NEW_BATTLE_BARRIER: [request: BarrierRequest];
    NEW_DROP_ITEM: [record: DropRecord];

    ADD_ROLE_TO_ROOM: [object: RoomObject];
    ADD_GROUND_EFFECT_TO_ROOM: [object: RoomObject];
    ADD_TOP_EFFECT_TO_ROOM: [object: RoomObject];
    ADD_HP_BAR_TO_ROOM: [bar: Component];

    // Removal: the node returns to the manager of its kind

    /** `keep` leaves the node in place, as for a freed prisoner. */
    ENEMY_OVER: [enemy: Character, keep?: boolean];
    MAGIC_UNIT_OVER: [unit: Role];
    BULLET_OVER: [bullet: Role];
    BATTLE_EFFECT_OVER: [effect: BattleEffect];
    BATTLE_BARRIER_OVER: [barrier: BattleBarrier];
    HERO_SUMMON_OVER: [summon: Character];
    GHOST_OVER: [ghost: Ghost];
    RANGE_TIP_OVER: [tip: RangeTip];
    DROP_ITEM_OVER: [item: DropItem];

    // Room scripts

    NEW_TRIGGER: [request: TriggerRequest, done?: (trigger?: Trigger) => void];
    EXECUTE_TRIGGER: [request: TriggerRequest, done?: (trigger?: Trigger) => void];
    TRIGGER_OVER: [trigger: Trigger];
    ON_TRIGGER_FINISHED: [];
    ON_TRIGGER_CLEAR: [];
    PAUSE_EVENT_TIME_LINE: [];
    RESUME_EVENT_TIME_LINE: [];
    ROOM_EVENT_EXECUTOR_LOCK_OVER: [];
    START_BATTLE_DIALOG: [dialogId: string];
    START_ROOM_TCO: [done: undefined, rarePermille?: number];

    // Enemies

    ON_ADD_ENEMY: [count: number, record: SpawnRecord];
    BATTLE_ENEMY_COUNT_CHANGED: [count: number];
    BATTLE_ENEMY_TOTAL_CHANGED: [total: number];
    ON_ENEMY_COUNT_REDUCE: [count: number];
    [reducedTo: `ON_ENEMY_COUNT_REDUCE_${number}`]: [];
    ON_ENEMY_COUNT_EMPTY: [];
    ON_ENEMY_CLEAR: [];
    ENEMY_AI_ADD: [ai: AIEnemy];
    ENEMY_AI_REMOVE: [ai: AIEnemy];
    PAUSE_ENEMY_AI: [];
    RESUME_ENEMY_AI: [];
    ENEMY_STOP_MOVE: [];
    AI_PARAM_CHANGE: [name: string, value: string];

    // Attacks and damage

    ON_ROLE_ATTACK_EFFECT: [attacker: Role, effectId: string, dir: Point];
    /** At 0 hit points, before the death animation. */
    ENEMY_HP_OVER: [enemy: Character];
    HERO_HP_OVER: [hero: Character];
    HERO_SUMMON_HP_OVER: [summon: Character];
    BATTLE_HURT_STATISTICS: [record: { damageTag: string | undefined; realDamage: number }];
    ADD_HIT_COMBO: [targets: number];
    HIT_COMBO_CHANGED: [count: number];

    // The hero

    HERO_WEAPON_CHANGED: [];
    /** Lends the hero a weapon; without `weapon` she gets her own back. */
    HERO_EXPERIENCE_SKIN: [skinId: string, weapon: Weapon | undefined, effect: string];
    HERO_STOP_MOVE: [];
    HERO_SLIDE_OVER: [];
    HERO_ADD_BUFF: [buffId: string, count?: number];
    HERO_REMOVE_BUFF: [buffId: string, count?: number, again?: string];
    ON_HERO_PROPERTY_CHANGED: [property: string];
    UPDATE_FIGHT_POINT: [fightPoint: number];
    /** At 0 hit points; she can still be revived. */
    ON_HERO_HP_OVER: [];
    /** Dead, and can't be revived any more. */
    HERO_DEAD: [];
    ON_HERO_REVIVE: [];
    ON_BATTLE_REVIVE: [record: { method: string; stageType: StageType; stageIndex: number; stageRecord: number }];

    // Active skills and ults

    CAST_ACTIVE_SKILL: [skillId: string, target?: Role];
    ACTIVE_SKILL_ADDED: [skillId: string, level: number];
    ACTIVE_SKILL_LEVEL_CHANGED: [skillId: string, level: number];
    ADD_ACTIVE_SKILL_POINT: [points: number];
    ACTIVE_SKILL_POINT_CHANGED: [points: number];
    ACTIVE_SKILL_POINT_MAX_CHANGED: [most: number];
    ADD_ACTIVE_SKILL_ENERGY: [energy: number];
    ACTIVE_SKILL_ENERGY_CHANGED: [energy: number];

    ON_SET_ULT_SKILL: [ultId: string, level: number];
    ADD_ULT_BTN: [prefab: string];
    REMOVE_ULT_BTN: [];
    ON_PRESSED_ULT_SKILL_BTN: [];
    CAST_ULT_SKILL: [];
    ON_CAST_ULT_SKILL: [];
    ULT_SKILL_END: [];
    /** Time left of a timed ult, from 1 to 0. */
    UPDATE_ULT_SKILL_ENERGY: [share: number];
    ON_ULT_SKILL_ENERGY_EMPTY: [];
    /** Shows the ult's backdrop at the camera's x; `facing` is 1 (right) or -1. */
    SHOW_ULT_EFFECT_PANEL: [x: number, facing: number];
    HIDE_ULT_EFFECT_PANEL: [];

    // Pauses and control. Pauses are counted, so each needs its own resume; control is a simple switch

    PAUSE_BATTLE: [];
    RESUME_BATTLE: [];
    ON_BATTLE_PAUSE: [];
    ON_BATTLE_RESUME: [];
    ENABLE_CTRL: [];
    DISABLE_CTRL: [];
    BATTLE_AUTO_ATTACK_CHANGED: [on: 0 | 1];
    DEBUG_SLOWLY_ACTION_CHANGED: [];
    DEBUG_BARRIER_COLLIDER_CHANGED: [];

    ON_PRESSED_ATTACK: [];
    PLAYER_TOUCH_MOVE: [];
    PLAYER_CTRL_SLIDE: [dir: Point];
    SHOW_CTRL_SLIDE_EFFECT: [position: Point, dir: Point];
    SHOW_JOY_STICK: [];
    HIDE_JOY_STICK: [];
    AUTO_HIDE_HOY_STICK_CHANGED: [hides: boolean];
    SKILLBTN__ADJUST_OVER: [];

    // Camera and visibility

    CAMERA_START_FOLLOW: [];
    CAMERA_STOP_FOLLOW: [];
    MOVE_CAMERA_BY: [run: CameraPan & { offsetX: number; offsetY?: number }];
    MOVE_CAMERA_TO: [run: CameraPan & { x: number; y?: number }];
    MOVE_CAMERA_BACK: [seconds: number, callback?: () => void];
    RESET_BATTLE_CAMERA: [];
    BATTLE_CAMERA_MOVED: [x: number, y?: number];
    BATTLE_CAMERA_MOVE_START: [];
    BATTLE_CAMERA_MOVE_OVER: [];
    /** Positive: horizontal; negative: vertical. */
    SHAKE_SCREEN: [strength: number];
    CAMERA_RADIAL_BLUR: [center: Point, seconds: number, fadeIn?: number, fadeOut?: number, strength?: number];
    CAMERA_GRAY: [seconds?: number];
    RESET_CAMERA_MATERIAL: [];
    SHOW_RED_HUD: [];
    HIDE_ALL_BATTLE_UI: [];
    SHOW_ALL_BATTLE_UI: [];
    HIDE_ALL_BATTLE_BARRIER: [];
    SHOW_ALL_BATTLE_BARRIER: [];

    // Health bars and buff icons

    ADD_BOSS_HP_BAR: [bar: Node];
    ON_BOSS_HP_BAR_REMOVED: [];
    ON_BUFF_REMOVED: [buffId: string, holder?: Character];
    ON_SHOWN_BUFF_COUNT_CHANGED: [buffId: string, count: number];
    ON_SHOWN_BUFF_DURATION_CHANGED: [buffId: string, seconds: number];
    /** Cooldown left, from 1 to 0. */
    ON_SHOWN_BUFF_CD_CHANGED: [buffId: string, share: number];
    ON_BATTLE_ENEMY_BUFF_CHANGED: [buffIds: readonly string[]];
    PLAY_ENEMY_BATTLE_BUFF_ITEM_OUT_ANIM: [];
    PLAY_ENEMY_BATTLE_BUFF_ITEM_OUT_ANIM_OVER: [];

    // Upgrade choices, and special events (cats with offers)

    BATTLE_TCO_PANEL_OPENED: [];
    BATTLE_TCO_ITEM_CHOSEN: [];
    START_SKILL_TCO: [pool: readonly string[] | undefined, done?: () => void];
    SKILL_TCO_ITEM_CHOSEN: [];
    ON_ACTIVE_SKILL_CHOSEN: [skillId: string];
    START_SPECIAL_EVENT: [eventId: string, done?: () => void];
    ON_BATTLE_SPECIAL_EVENT_START: [eventId: string, analysisIndex: number];
    ON_CHOSEN_SPECIAL_EVENTS_ITEM: [item: ItemRecord];
    ON_CHOSEN_EXPERIENCE_ITEM: [skinId: string, weapon: Weapon, rooms: number];
    CLIMB_TOWER_SKIP_ROOM: [skips: boolean, floor?: number];
    SPECIAL_EVENTS_END: [];

    // Chests, prisoners, drops

    BATTLE_BOX_OPENED: [box: Character];
    BATTLE_BOX_OPEN_OVER: [];
    PRISONER_RESCUED: [prisoner: Character];
    BATTLE_RESCUE_OVER: [];
    BATTLE_RESCUE_COUNT_CHANGED: [count: number];
    ON_BATTLE_ITEM_DROP: [item: ItemRecord];
    DROP_ITEM_UPDATE_QUANTITY: [item: ItemRecord];
    UPDATE_ITEM_DROP_COIN: [coinId: string];
    DROP_PLAYER_EXP: [amount: number];

    // Tutorial

    FIRST_GUIDE_START: [];
    GUIDE_BATTLE_START: [];
    GUIDE_MOVE_COMPLETE: [];
    GUIDE_DASH_COMPLETE: [];
    GUIDE_KILL_ENEMY_COMPLETE: [];
    GUIDE_FREE_TCO: [];
    ACTIVE_SKILL_GUIDE: [];
    START_SKILL_GUIDE: [];
    START_ULT_SKILL_GUIDE: [];
    ON_GUIDE_ANALITICS: [step: string];
    FUNCTION_BTN_SHOW: [name: string];
    FUNCTION_BTN_CLICK: [name: string];
  }
}
