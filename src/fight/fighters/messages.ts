// Messages within a role, between it and its components; never sent to other roles. Buffs can listen to any of them by
// the name in their table row.
import type { CharacterState } from '../../core/GameEnum';
import type { Point } from '../../engine/node';
import type { AttackParams, DamageResult } from '../types';
import type { Character } from './Character';
import type { Role } from './Role';

export interface AnimationOptions {
  speed?: number;
  /** Seconds that the animation should take, instead of a speed. */
  duration?: number;
  maxTime?: number;
  fadeInTime?: number;
}

export interface RoleMessages {
  // Life cycle, frames and pauses

  /** Seconds of battle time. */
  ON_UPDATE: [dt: number];
  ON_LATE_UPDATE: [dt: number];
  ON_PAUSE: [];
  ON_RESUME: [];
  ON_ADD_TO_ROOM: [];
  ON_REMOVE: [];
  ON_ROLE_POSITION_CHANGED: [];
  ON_INIT: [];

  // Attacks and skills

  ON_ROLE_ATTACK_EFFECT: [effectId: string];
  BE_ATTACK_EFFECT: [attacker: Role, effectId: string, params: AttackParams];
  CAST_SKILL: [skillId: string, target?: Role];
  CAST_SKILL_FAILED: [skillId: string, target?: Role];
  ON_CAST_SKILL: [skillId: string];
  ON_SKILL_END: [skillId: string];
  CAST_ACTIVE_SKILL: [skillId: string, target?: Role];
  CAST_ACTIVE_SKILL_FAILED: [skillId: string, target?: Role];
  ON_CAST_ACTIVE_SKILL: [skillId: string];
  ON_ADD_ACTIVE_SKILL: [skillId: string, level: number];
  ON_ACTIVE_SKILL_LEVEL_CHANGED: [skillId: string, level: number];
  /** The attack hits now. */
  ON_ATTACK: [];
  ON_ATTACK_START: [];
  ON_ATTACK_END: [];
  ON_ATTACK_STAGE_CHANGED: [old: number, now: number];
  ON_EXTRA_ATTACK: [];
  [extra: `ON_EXTRA_ATTACK_${string}`]: [];
  ON_HIT_TARGET: [target: Role, result: DamageResult, params: AttackParams];
  ON_HIT_TARGET_CRIT: [target: Role, result: DamageResult, params: AttackParams];
  ON_HIT_TARGET_DYING: [target: Role];
  ON_HIT_TARGET_OVER: [];
  ON_KILL_TARGET: [target: Role];
  /** Asks the hero's AI for a target within this distance. */
  AUTO_FIND_TARGET: [found: (target?: Character) => void, bandX: number, bandY: number];
  CAST_ULT_SKILL: [];
  ON_CAST_ULT_SKILL: [];
  ULT_SKILL_END: [];
  INIT_BLADE_EFFECT: [prefab: string];
  PLAY_BLADE_EFFCT: [clip: string];

  // Damage and death, in the order of a hit

  /** Set the damage to 0 to cancel the hit. */
  ON_BEFORE_RECEIVE_DAMAGE: [attacker: Role, result: DamageResult, params: AttackParams];
  ON_RESIST_DAMAGE: [attacker: Role, result: DamageResult, params: AttackParams];
  ON_DYING: [];
  ON_HP_CHANGED: [change: number];
  /** Last chance for a revival. */
  ON_HP_EMPTY: [];
  ON_IMMORTAL: [];
  ON_HP_OVER: [];
  ON_RECEIVE_DAMAGE: [lost: number, params: AttackParams, attacker: Role];
  ON_BE_HIT: [attacker: Role, params: AttackParams, result: DamageResult];
  ON_DODGE_DAMAGE: [];
  ON_IMMUNE_DAMAGE: [];
  ON_HP_INITED: [];
  ON_MAX_HP_CHANGED: [];
  ON_REVIVE: [];
  ON_DEAD_DROP: [];
  ON_DEAD: [];
  ON_DEAD_AFTER: [];
  ON_FALL_DOWN: [];

  // States

  /**
   * Request to the state component, which may refuse. `slide` takes a direction, `pursue` a distance and a direction.
   */
  CHANGE_STATE: [state: CharacterState, value?: number | Point, dir?: Point];
  ON_STATE_CHANGED: [old: CharacterState | undefined, now: CharacterState];
  ON_IDLE: [];
  ON_COME_OUT: [];
  ON_HIT_END: [];
  ON_HIT_COMPLETE: [];
  ON_HIT_DOWN: [];
  ON_STAND_UP: [];
  ON_BE_STRIKE_FLY: [];
  ON_DOWN_INTERRUPT: [];
  ON_MOVE_INTERRUPT: [];
  ON_MOVE_FAILED: [];
  ON_RUN_START: [];
  ON_RUN_OVER: [];
  ON_SKILL_ANIM_END: [];
  ON_SKILL_INTERRUPT: [];
  ON_SKILL_OVER: [];
  ON_ULT_ANIM_OVER: [animation: string];
  ON_ULT_INTERRUPT: [];
  ON_BEFORE_SLIDE: [];
  ON_SLIDE_START: [];
  ON_SLIDE_OVER: [];
  ON_PURSUE_START: [];
  ON_PURSUE_OVER: [distance: number];

  // Movement and body

  AIM_POSITION_CHANGED: [position: Point | undefined];
  ON_ARRIVE_AIM_POSITION: [];
  ON_STOP_MOVE: [];
  /** In field coordinates: y is depth. */
  MOVE_BY_OFFSET: [x: number, y: number];
  TRY_TO_SLIDE: [dir: Point];
  SLIDE_ENERGY_CAHNGED: [energy: number];
  FLY_TO_HEIGHT: [height: number];
  ON_INVINCIBLE_OVER: [];
  SUPER_ARMOR_TIME_CHANGED: [];
  /** The telegraph of its next attack was added or removed. */
  ON_RANGE_TIP_CHANGED: [];
  ON_SUPER_ARMOR_CHANGED: [old: number, now: number];
  ON_FIRE_STATE_CHANGED: [old: number, now: number];
  ON_CAN_NOT_BE_TARGET_OVER: [];
  ON_LIFE_TIME_OVER: [];

  // Appearance

  PLAY_ANIMATION: [name?: string, options?: AnimationOptions];
  ON_ANIM_FINISHED: [name: string];
  CHANGE_SKIN: [skinId: string, done: () => void];
  ON_SKIN_ARMATURE_CHANGED: [];
  ON_SKIN_CHANGED: [];
  ON_WEAPON_CHANGED: [weaponId?: string];
  /** `buff`: the sender, if it is a buff. */
  START_GHOST: [buff?: object];
  END_GHOST: [buff?: object];
  SHOW_HP_BAR: [];
  HIDE_HP_BAR: [];
  ADD_HP_BAR_EFFECT: [effect: Role];

  // Buffs and the hero's resources

  ADD_BUFF: [buffId: string, count?: number];
  REMOVE_BUFF: [buffId: string, count?: number];
  BUFF_COMPONENT_REMOVE: [buffId: string, buff: object];
  [ready: `${string}_BUFF_READY`]: [];
  [cooling: `${string}_BUFF_START_CD`]: [];
  HIT_COMBO_CHANGED: [count: number];
  ON_SKILL_POINT_CHANGED: [points: number];
  ON_FIGHT_START: [];
  ON_COIN_OBTAIN: [];
}
