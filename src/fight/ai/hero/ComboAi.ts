// Shared AI of the hero and her summons: combo attacks, targeting, and recovery from dashes, slides and falls.
import { Define } from '../../../core/Define';
import { CharacterState, RoleType } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import type { Point } from '../../../engine/node';
import type { Character } from '../../fighters/Character';
import type { Hero } from '../../fighters/hero/Hero';
import type { Role } from '../../fighters/Role';
import type { FieldShape } from '../../types';
import { AICharacter } from '../AICharacter';
import { BUCKET, LAST_BUCKETS, OTHER_BUCKETS, type StrategyPos, StrategyPosEnum, type TargetList } from './heroTargets';

/**
 * Chooses targets and attacks for a fighter with a combo, and brings it back to idle after dashes,
 * slides and ults. Messages of the role drive it: the start of an attack advances the combo, and
 * leaving the skill state starts a timer that resets it. The range of the next attack decides how
 * each candidate can be reached, and candidates are sorted into lists by that result. Subclasses
 * pick from these lists, start a dash and then set `pursueTarget`, which comes back to them
 * through `onReached` when the dash is over.
 */
const BLINKS_A_SECOND = 3;
/**
 * Start value for the search in `nearestBy`; a target at this distance or farther is not chosen.
 */
const FARTHEST = 10000;
export const LONGEST_DASH = 400;
const TARGET_RULE = { targetType: 'enemy', effectType: 'damage', floatTarget: 1 };

export abstract class ComboAi extends AICharacter {
  /** Index of the next attack in the combo. */
  currSkillIndex = 0;
  /** Last attacked target. */
  aiAttackTarget: Role | undefined;
  /**
   * Target of the current dash. It is set after the dash has started and cleared when the dash
   * ends.
   */
  protected pursueTarget: Role | undefined;
  /**
   * Neither set nor read in this class; subclasses use it to suspend their own attacks.
   */
  protected isPauseAutoAttack = false;

  override onLoad(): void {
    this.on('ENEMY_HP_OVER', this.onEnemyHPOver);
    this.on('START_INIT_ROOM', this.onStartRoom);
  }

  protected override registMessage(): void {
    super.registMessage();
    this.onMessage('ON_ATTACK_START', this.onAttackStart);
    this.onMessage('ON_STATE_CHANGED', this.onStateChanged);
    this.onMessage('ON_SLIDE_START', this.onSlideStart);
    this.onMessage('ON_SLIDE_OVER', this.onSlideOver);
    this.onMessage('ON_PURSUE_OVER', this.onPursueOver);
    this.onMessage('ULT_SKILL_END', this.onUltSkillEnd);
  }

  protected onEnemyHPOver(enemy: Role): void {
    if (enemy === this.aiAttackTarget) this.aiAttackTarget = undefined;
  }

  protected onStartRoom(): void {
    this.aiAttackTarget = undefined;
  }

  // Combo: continues if the next attack follows soon enough

  getCurrSkillId(): string | undefined {
    return this.role.skillList[this.currSkillIndex];
  }

  private onAttackStart(): void {
    // Advances at the start of an attack, so range checks made during it already use the next one.
    // Three skills give 0, 1, 2, 0. `Math.max` avoids a remainder by 0, which would turn the index
    // into NaN.
    this.currSkillIndex = (this.currSkillIndex + 1) % Math.max(1, this.role.skillList.length);
  }

  private onStateChanged(old: CharacterState | undefined, now: CharacterState): void {
    // Only the change from an attack to another state starts the countdown; going from one attack
    // straight into the next keeps the combo.
    if (old !== CharacterState.SKILL || now === CharacterState.SKILL) return;
    this.role.startTimer(this.resetSkillIndex, Define.RESET_HERO_SKILL_TIME, this);
  }

  protected override onCastSkill(): void {
    // Without this, the timer from the previous attack could reset the combo in the middle of the
    // new one.
    this.role.cancelTimer(this.resetSkillIndex, this);
  }

  private resetSkillIndex(): void {
    this.currSkillIndex = 0;
  }

  protected cast(target?: Role): void {
    const skillId = this.getCurrSkillId();
    if (skillId) this.role.castSkill(skillId, target);
  }

  /** Attacks without a target. Skips the last attacks of a long combo, which are reserved for enemies. */
  protected noTargetAttack(): void {
    if (this.currSkillIndex >= Define.HERO_NO_TARGET_SKILL_INDEX_MAX) this.currSkillIndex = 0;
    this.cast();
  }

  /** Attacks a target after moving to it; it may have moved away. */
  protected tryAttackTarget(target: Role): void {
    const reach = this.getReach();
    // Without skills `place` is undefined, which ends in an attack without a target, as does a
    // target that is out of range or can't be hit at the moment.
    const place = reach && this.getTargetStrategyPos(reach, target, this.searchRange);
    // The back range was measured for the opposite direction, so the role has to turn before the
    // attack is cast.
    if (place === StrategyPosEnum.CAN_ATTACK_BACK) this.role.turnBack();
    else if (place !== StrategyPosEnum.CAN_ATTACK_FRONT) {
      this.noTargetAttack();
      return;
    }
    this.cast(target);
  }

  protected readonly searchRange: Point = {
    x: Define.HERO_MOVE_ATTACK_DISTANCE_X,
    y: Define.HERO_MOVE_ATTACK_DISTANCE_Y,
  };

  /** Range of the next attack, facing forwards and backwards; undefined without skills. */
  protected getReach(): readonly [front: FieldShape, back: FieldShape] | undefined {
    const skillId = this.getCurrSkillId();
    if (!skillId || !this.AttackMgr) return undefined;
    const front = this.AttackMgr.getSkillRangeInfo(this.role, skillId);
    const back = this.AttackMgr.getSkillRangeInfo(this.role, skillId, this.role.backDir);
    return front && back && [front, back];
  }

  /**
   * Tells how the next attack can get at the target: at once, after a dash or not at all, in front
   * or behind, and whether it would hit now. `band` limits how far away a target may be for a
   * dash.
   */
  protected getTargetStrategyPos(reach: readonly [FieldShape, FieldShape], target: Role, band: Point): StrategyPos {
    const POS = StrategyPosEnum;
    const isBarrier = target.roleType === RoleType.BATTLE_BARRIER;
    if (target.roleType !== RoleType.ENEMY && !isBarrier) return POS.INVALID;
    if (!target.canBeTarget('damage', 'enemy')) return POS.CAN_NOT_BE_TARGET;
    const isIn = (shape: FieldShape) => !!this.AttackMgr?.isTargetInRange(target, shape);
    // Barriers are attacked only from the front and in range. They never count as behind or as
    // reachable by a dash.
    if (isBarrier) return isIn(reach[0]) ? POS.CAN_ATTACK_FRONT : POS.CAN_NOT_BE_TARGET;
    const own = this.role.getLogicPosition();
    const at = target.getLogicPosition();
    // Positive if the target lies where the role is looking: at x 700 facing left (-1), a target
    // at 600 gives -100 * -1 = 100. A target at the same x gives 0 and counts as behind.
    const isFront = (at.x - own.x) * this.role.dir.x > 0;
    const canBeHit = (target as Character).canBeHit();
    if (isIn(reach[isFront ? 0 : 1])) {
      if (isFront) return canBeHit ? POS.CAN_ATTACK_FRONT : POS.CAN_ATTACK_FRONT_NOT_HIT;
      return canBeHit ? POS.CAN_ATTACK_BACK : POS.CAN_ATTACK_BACK_NOT_HIT;
    }
    // The limits differ at the edge: a distance of exactly `band.x` is still near enough, one of
    // exactly `band.y` is too far.
    if (Math.abs(at.x - own.x) > band.x || Math.abs(at.y - own.y) >= band.y) return POS.TOO_FAR;
    if (isFront) return canBeHit ? POS.CAN_PURSUE_ATTACK_FRONT : POS.CAN_PURSUE_ATTACK_FRONT_NOT_HIT;
    return canBeHit ? POS.CAN_PURSUE_ATTACK_BACK : POS.CAN_PURSUE_ATTACK_BACK_NOT_HIT;
  }

  /** Targets by list (see `BUCKET`); undefined if there are none. */
  getTargetListArray(band: Point): TargetList | undefined {
    const reach = this.getReach();
    const all = this.AttackMgr?.getCanAttackTargetList(this.role, TARGET_RULE) ?? [];
    // With no candidates at all, the last attacked target isn't considered either.
    if (!reach || all.length === 0) return undefined;
    // One list per bucket; the bucket number is the index, so the order of `BUCKET` is the order
    // of the lists.
    const lists: Role[][] = Object.values(BUCKET).map(() => []);
    const sort = (target: Role, buckets: typeof LAST_BUCKETS) => {
      const bucket = buckets[this.getTargetStrategyPos(reach, target, band)];
      // A result without a bucket drops the target from the lists.
      if (bucket !== undefined) lists[bucket]!.push(target);
    };
    // The last target goes into lists of its own and may appear a second time in the ordinary ones
    // below, so callers can prefer it or ignore it.
    if (this.aiAttackTarget?.valid) sort(this.aiAttackTarget, LAST_BUCKETS);
    for (const target of all) if (!target.isDead()) sort(target, OTHER_BUCKETS);
    return lists;
  }

  protected nearestBy(targets: readonly Role[], distanceOf: (dx: number, dy: number) => number): Role | undefined {
    const { x, y } = this.role.getLogicPosition();
    let least = FARTHEST;
    let nearest: Role | undefined;
    for (const target of targets) {
      const at = target.getLogicPosition();
      const far = distanceOf(Math.abs(at.x - x), Math.abs(at.y - y));
      // At equal distance the earlier target stays.
      if (far >= least) continue;
      least = far;
      nearest = target;
    }
    return nearest;
  }

  /** Position beside the target, from which attacks hit well. */
  protected getSuitableAttackPosition(target: Role, distance = 100): Point {
    const { x, y } = target.getLogicPosition();
    // Stays on the side where the role already is, so it needn't pass through the target: from x
    // 700, a target at 500 gives 600.
    return { x: this.role.node.x > x ? x + distance : x - distance, y };
  }

  protected dashTo(point: Point): void {
    const own = this.role.getLogicPosition();
    const { velocityX: x, velocityY: y } = Utils.getVelocityByPosition(1, own, point);
    // A point 650 away is approached by 400 only, so the role can end a dash short of its target.
    (this.role as Hero).pursue(Math.min(Utils.getDistance(own, point), LONGEST_DASH), { x, y });
  }

  protected abstract onSlideStart(): void;

  /** At 0 hit points, the change to idle starts the death. */
  protected onSlideOver(): void {
    this.role.idle();
  }

  protected onUltSkillEnd(): void {
    this.role.idle();
  }

  protected onPursueOver(): void {
    const target = this.pursueTarget;
    // Cleared before `onReached`, which may start another dash and set a new target.
    this.pursueTarget = undefined;
    // Comes first because an attack cast by `onReached` would otherwise be cut off by the change
    // to idle.
    this.role.idle();
    if (!this.role.isDead()) this.onReached(target?.valid ? target : undefined);
  }

  /** `target` is undefined if it was removed during the dash. */
  protected abstract onReached(target?: Role): void;

  /** Doesn't shorten the longer invincibility after a revival. */
  protected override onStandUp(): void {
    super.onStandUp();
    const { role } = this;
    const seconds = Math.max(Define.HERO_STANDUP_INVINCIBLE_TIME, role.invincibleTime);
    role.addInvincibleTime(seconds);
    role.addCantBeTargetTime(Define.HERO_STANDUP_INVINCIBLE_TIME);
    // The blinking lasts as long as the invincibility: 2.5 seconds give 7.5, rounded to 8 blinks.
    role.blinkBody(seconds, Math.round(seconds * BLINKS_A_SECOND));
  }

  protected override onRemove(): void {
    // Otherwise the timer that resets the combo could still fire after the removal.
    this.role.cancelAllTimer(this);
  }
}
