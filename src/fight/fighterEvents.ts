// What roles say to the whole game: who entered, struck, fell and left, and what the hero did.
import type { StageType } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import type { Range } from '../data/cells';
import type { Node, Point } from '../engine/node';
import type { DropItem } from './drops/DropItem';
import type { BattleEffect } from './effects/BattleEffect';
import type { Ghost } from './effects/Ghost';
import type { RangeTip } from './effects/RangeTip';
import type { Character } from './fighters/Character';
import type { Role } from './fighters/Role';
import type { AIEnemy } from './minds/enemy/AIEnemy';
import type { Trigger } from './script/Trigger';
import type { BattleBarrier } from './things/BattleBarrier';
import type {
  BarrierRequest,
  BulletRequest,
  DropRecord,
  EffectRequest,
  GhostRequest,
  RangeTipRequest,
  TriggerRequest,
  UnitRequest,
  Weapon,
} from './types';

declare module '../core/events' {
  interface GameEvents {
    // Requests for something new on the field

    NEW_BATTLE_EFFECT: [request: EffectRequest];
    NEW_MAGIC_UNIT: [request: UnitRequest];
    NEW_BULLET: [request: BulletRequest];
    NEW_GHOST: [request: GhostRequest];
    NEW_RANGE_TIP: [request: RangeTipRequest];
    SHOW_DEBUG_RANGE_TIP: [range: Range, launcher: Role, dir: Point];
    NEW_BATTLE_BARRIER: [request: BarrierRequest];
    NEW_DROP_ITEM: [record: DropRecord];

    // A role leaves: its node belongs to the manager of its kind again

    /** With `keep` the node stays where it is, as that of a freed prisoner. */
    ENEMY_OVER: [enemy: Character, keep?: boolean];
    MAGIC_UNIT_OVER: [unit: Role];
    BULLET_OVER: [bullet: Role];
    BATTLE_EFFECT_OVER: [effect: BattleEffect];
    BATTLE_BARRIER_OVER: [barrier: BattleBarrier];
    HERO_SUMMON_OVER: [summon: Character];
    GHOST_OVER: [ghost: Ghost];
    RANGE_TIP_OVER: [tip: RangeTip];
    DROP_ITEM_OVER: [item: DropItem];

    // Blows

    ON_ROLE_ATTACK_EFFECT: [attacker: Role, effectId: string, dir: Point];
    /** Its hit points ran out; it still has to fall. */
    ENEMY_HP_OVER: [enemy: Character];
    HERO_HP_OVER: [hero: Character];
    HERO_SUMMON_HP_OVER: [summon: Character];
    BATTLE_HURT_STATISTICS: [record: { damageTag: string | undefined; realDamage: number }];
    ADD_HIT_COMBO: [targets: number];
    /** Above 0 sideways, below 0 up and down. */
    SHAKE_SCREEN: [strength: number];
    ENEMY_STOP_MOVE: [];

    // The hero

    ADD_ACTIVE_SKILL_ENERGY: [energy: number];
    ADD_ACTIVE_SKILL_POINT: [points: number];
    CAST_ACTIVE_SKILL: [skillId: string, target?: Role];
    CAST_ULT_SKILL: [];
    ON_CAST_ULT_SKILL: [];
    ULT_SKILL_END: [];
    ON_ULT_SKILL_ENERGY_EMPTY: [];
    /** What is left of a timed ult, from 1 down to 0. */
    UPDATE_ULT_SKILL_ENERGY: [share: number];
    ON_SET_ULT_SKILL: [ultId: string, level: number];
    REMOVE_ULT_BTN: [];
    HERO_WEAPON_CHANGED: [];
    HERO_SLIDE_OVER: [];
    ON_HERO_PROPERTY_CHANGED: [property: string];
    UPDATE_FIGHT_POINT: [fightPoint: number];
    /** She falls, and may yet be revived. */
    ON_HERO_HP_OVER: [];
    /** She stays down. */
    HERO_DEAD: [];
    ON_HERO_REVIVE: [];
    ON_BATTLE_REVIVE: [record: { method: string; stageType: StageType; stageIndex: number; stageRecord: number }];
    HERO_ADD_BUFF: [buffId: string, count?: number];
    HERO_REMOVE_BUFF: [buffId: string, count?: number, again?: string];
    HERO_STOP_MOVE: [];
    /** A weapon on trial; without one she gets her own back. */
    HERO_EXPERIENCE_SKIN: [skinId: string, weapon: Weapon | undefined, effect: string];

    // Bars and buffs for the screen

    ADD_BOSS_HP_BAR: [bar: Node];
    ON_BOSS_HP_BAR_REMOVED: [];
    ON_BUFF_REMOVED: [buffId: string, holder?: Character];
    ON_SHOWN_BUFF_COUNT_CHANGED: [buffId: string, count: number];
    ON_SHOWN_BUFF_DURATION_CHANGED: [buffId: string, seconds: number];
    /** What is left of the cooldown, from 1 down to 0. */
    ON_SHOWN_BUFF_CD_CHANGED: [buffId: string, share: number];

    // Minds

    ENEMY_AI_ADD: [ai: AIEnemy];
    ENEMY_AI_REMOVE: [ai: AIEnemy];

    // Triggers of a room's script

    EXECUTE_TRIGGER: [request: TriggerRequest, done?: (trigger?: Trigger) => void];
    TRIGGER_OVER: [trigger: Trigger];
    ON_TRIGGER_FINISHED: [];
    START_SPECIAL_EVENT: [eventId: string, done?: () => void];
    PAUSE_EVENT_TIME_LINE: [];
    RESUME_EVENT_TIME_LINE: [];
    GUIDE_MOVE_COMPLETE: [];

    // Chests and prisoners

    BATTLE_BOX_OPENED: [box: Character];
    PRISONER_RESCUED: [prisoner: Character];
    DROP_ITEM_UPDATE_QUANTITY: [item: ItemRecord];
  }
}
