// Hero AI: finds targets for the player's attacks and for ults. With auto attack it also fights by itself, while no
// finger touches the screen.
import { Define } from '../../../core/Define';
import { CharacterState } from '../../../core/GameEnum';
import { ScreenTouchHelper } from '../../../core/ScreenTouchHelper';
import { Utils } from '../../../core/Utils';
import type { Character } from '../../fighters/Character';
import type { Role } from '../../fighters/Role';
import { Breakable } from '../../objects/Breakable';
import { findWaitingTrigger } from '../../run/goals';
import { ConditionRange } from '../../script/ConditionRange';
import { ComboAi, LONGEST_DASH } from './ComboAi';
import {
  attackStrategyOrder,
  BACK_BUCKETS,
  BUCKET,
  DASH_BUCKETS,
  manualAttackStrategyOrder,
  moveStrategyOrder,
  type Order,
  skillStrategyOrder,
  type TargetList,
} from './heroTargets';

const BEATS_AFTER_TOUCH = 2;
/** Length of a sidestep in field units, and its milliseconds. It ends before the attack moves the hero itself. */
const ALIGN_DISTANCE = 100;
const ALIGN_MILLISECONDS = 70;

type Found = (target?: Role) => void;

export class HeroAi extends ComboAi {
  /** As of the last beat or press. */
  private targetList: TargetList | undefined;
  private aiMoveTarget: Role | undefined;
  private aiMoveCallback: Found | undefined;
  private pursueCallback: Found | undefined;
  /** Beat before which she doesn't move by herself. */
  private waitMove = 0;

  override onLoad(): void {
    super.onLoad();
    this.on('ON_PRESSED_ATTACK', this.onPressedAttack);
    this.on('ON_SCREEN_TOUCH_BEGIN', this.onTouchBegin);
    this.on('ON_SCREEN_TOUCH_END', this.onTouchEnd);
    this.on('ON_SCREEN_TOUCH_CANCEL', this.onTouchEnd);
    this.on('PLAYER_TOUCH_MOVE', this.onPlayerTouchMove);
    // Moves at once after auto attack was switched on.
    this.on('BATTLE_AUTO_ATTACK_CHANGED', () => {
      this.waitMove = 0;
    });
  }

  protected override registMessage(): void {
    super.registMessage();
    this.onMessage('AUTO_FIND_TARGET', this.autoFindSkillTarget);
    // The last dash may have been interrupted. Its attack must not follow the next one, which may lead to a cat.
    this.onMessage('ON_PURSUE_START', () => {
      this.pursueCallback = undefined;
    });
  }

  protected override onEnemyHPOver(enemy: Role): void {
    super.onEnemyHPOver(enemy);
    if (enemy === this.aiMoveTarget) this.aiMoveTarget = undefined;
  }

  protected override onStartRoom(): void {
    super.onStartRoom();
    this.aiMoveTarget = undefined;
  }

  /** A press during a dash to a target doesn't change the target. */
  private onPressedAttack(): void {
    this.aiMoveTarget = undefined;
    if (!this.canCastSkill()) return;
    const band = { x: Define.HERO_PURSUE_ATTACK_DISTANCE_X, y: Define.HERO_PURSUE_ATTACK_DISTANCE_Y };
    this.targetList = this.keepNearestBreakable(this.getTargetListArray(band));
    this.autoFindTarget(manualAttackStrategyOrder, (target) => {
      if (target) this.attackTarget(target);
      else this.goForNearest();
    });
  }

  /** If only chests and cages are left, keeps only the nearest one, even if another one is easier to hit. */
  private keepNearestBreakable(lists: TargetList | undefined): TargetList | undefined {
    const all = lists?.flat() ?? [];
    if (!all.every((one) => one instanceof Breakable)) return lists;
    const nearest = this.nearestBy(all, Math.hypot);
    return lists?.map((list) => list.filter((one) => one === nearest));
  }

  /** No target in range: goes to a chest or cage, or attacks in the direction of an enemy. */
  private goForNearest(): void {
    const nearest = this.getNearestTarget(this.targetList?.[BUCKET.FAR] ?? []);
    if (nearest instanceof Breakable) {
      const attack: Found = (target) => target && this.tryAttackTarget(target);
      const way = Utils.getDistance(this.role.getLogicPosition(), this.getSuitableAttackPosition(nearest));
      if (way < LONGEST_DASH) this.pursueToNearestTarget([nearest], attack);
      else this.moveToNearestTarget([nearest], attack);
      return;
    }
    if (nearest) this.role._turnToTarget(nearest);
    this.noTargetAttack();
    if (nearest) this.alignWithEnemy(nearest);
  }

  /**
   * Moves to the depth of a nearby enemy, so that one of the next attacks hits. Distant enemies approach by themselves.
   */
  private alignWithEnemy(enemy: Role): void {
    const own = this.role.getLogicPosition();
    const at = enemy.getLogicPosition();
    if (Utils.getDistance(own, at) > LONGEST_DASH) return;
    const way = at.y - own.y;
    this.role.forceMove(ALIGN_MILLISECONDS, Math.min(Math.abs(way), ALIGN_DISTANCE), { x: 0, y: way }, true);
  }

  private onTouchBegin(): void {
    this.isPauseAutoAttack = true;
  }

  private onTouchEnd(): void {
    this.isPauseAutoAttack = ScreenTouchHelper.getTouchCount() > 0;
    this.timeWaiter.wait(BEATS_AFTER_TOUCH);
  }

  private onPlayerTouchMove(): void {
    this.aiMoveTarget = undefined;
    this.waitMove = this.breather.getCount() + Define.HERO_AI_WAIT_MOVE_FRAME;
  }

  private get isAuto(): boolean {
    return !!this.BattleMgr?.autoAttack && !this.isPauseAutoAttack;
  }

  protected override _update(dt: number): void {
    if (!this.isAuto || this.role.isPause || this.role.isDead() || this.BattleMgr!.isAiPause) return;
    if (!this.breather.breathe(dt) || this.timeWaiter.isNeedWait(1)) return;
    this.targetList = this.getTargetListArray({
      x: Define.HERO_AI_ATTACK_DISTANCE_X,
      y: Define.HERO_AI_ATTACK_DISTANCE_Y,
    });
    if (this.canCastSkill()) this.aiUpdate(this.breather.getCount());
  }

  private aiUpdate(beat: number): void {
    this.autoFindTarget(attackStrategyOrder, (target) => {
      if (target) this.attackTarget(target);
      else if (beat >= this.waitMove && !this.isRunningToTarget) this.goToNextTarget();
    });
  }

  /** Checks the state, because a hit may have interrupted her run; otherwise she would wait there forever. */
  private get isRunningToTarget(): boolean {
    return !!this.aiMoveTarget && this.role.state === CharacterState.RUN;
  }

  private goToNextTarget(): void {
    const found = this.firstOf(moveStrategyOrder, this.targetList);
    if (found) this.moveToNearestTarget(found.targets, (target) => target && this.tryAttackTarget(target));
    else this.goToWaitingTrigger();
  }

  /** After the fight, goes to the cat or gate that the room is waiting for. */
  private goToWaitingTrigger(): void {
    const { role, RoomMgr } = this;
    const isFree = Utils.getRootModel('CtrlPanel')?.canCtrl && role.state !== CharacterState.RUN;
    if (!isFree || !RoomMgr || !Utils.fieldMgr('EnemyMgr')?.isEnemyClear()) return;
    const place = findWaitingTrigger(RoomMgr)?.conditionList.find((one) => one instanceof ConditionRange);
    if (place) this.runToPosition(place.nearestTo(role.getLogicPosition()));
  }

  /** With auto attack, the next attack follows without waiting for a beat. */
  protected override onSkillEnd(): void {
    this.role.stopSkillDash();
    if (!this.isAuto) {
      this.role.idle();
      return;
    }
    this.autoFindTarget(attackStrategyOrder, (target) => {
      if (target) this.attackTarget(target);
      else this.role.idle();
    });
  }

  /** Ignores targets that have died since the lists were made. */
  private firstOf([nearest, lastAttack]: Order, lists: TargetList | undefined) {
    const isLast = Utils.getRootModel('PlayerSetting')?.attackAI === Define.ATTACK_AI_STRATEGY.LAST_ATTACK;
    for (const bucket of isLast ? lastAttack : nearest) {
      const targets = lists?.[bucket]?.filter((target) => target.valid && !target.isDead()) ?? [];
      if (targets.length > 0) return { bucket, targets };
    }
    return undefined;
  }

  private autoFindTarget(order: Order, found: Found, lists = this.targetList): void {
    const first = this.firstOf(order, lists);
    if (first && DASH_BUCKETS.has(first.bucket)) this.pursueToNearestTarget(first.targets, found);
    else {
      if (first && BACK_BUCKETS.has(first.bucket)) this.role.turnBack();
      found(first?.targets[0]);
    }
  }

  private autoFindSkillTarget(
    found: (target?: Character) => void,
    x = Define.HERO_MOVE_ATTACK_DISTANCE_X,
    y = Define.HERO_MOVE_ATTACK_DISTANCE_Y,
  ): void {
    this.autoFindTarget(skillStrategyOrder, found as Found, this.getTargetListArray({ x, y }) ?? []);
  }

  /** Distance across the field counts five times, so that targets in her own row come first. */
  private getNearestTarget(targets: readonly Role[]): Role | undefined {
    return this.nearestBy(targets, (dx, dy) => dx + 5 * dy);
  }

  private pursueToNearestTarget(targets: readonly Role[], found: Found): void {
    if (!Define.ENABLE_HERO_PURSUE) {
      this.role.idle();
      return;
    }
    const target = this.getNearestTarget(targets);
    if (!target) return;
    this.dashTo(this.getSuitableAttackPosition(target));
    this.pursueTarget = target;
    this.pursueCallback = found;
  }

  protected override onReached(target?: Role): void {
    const found = this.pursueCallback;
    this.pursueCallback = undefined;
    found?.(target);
  }

  private moveToNearestTarget(targets: readonly Role[], found: Found): void {
    const target = this.getNearestTarget(targets);
    if (!target) return;
    this.runToPosition(this.getSuitableAttackPosition(target));
    this.aiMoveTarget = target;
    this.aiMoveCallback = found;
    this.role._turnToTarget(target);
  }

  protected override onArriveAimPosition(): void {
    super.onArriveAimPosition();
    if (this.aiMoveTarget && !this.role.isDead()) this.aiMoveCallback?.(this.aiMoveTarget);
  }

  private attackTarget(target: Role): void {
    this.role._turnToTarget(target);
    this.cast(target);
    this.aiAttackTarget = target;
    this.clearMoveTarget();
  }

  protected override noTargetAttack(): void {
    super.noTargetAttack();
    this.aiAttackTarget = undefined;
    this.clearMoveTarget();
  }

  private clearMoveTarget(): void {
    this.aiMoveTarget = undefined;
    this.aiMoveCallback = undefined;
  }

  protected override onSlideStart(): void {
    this.timeWaiter.wait(BEATS_AFTER_TOUCH);
  }

  protected override onHpChanged(change: number): void {
    if (Define.DEBUG_BATTLE_HELPER && change < 0) Utils.getRootModel('BattleHelper')?.onHPCost(-change);
  }
}
