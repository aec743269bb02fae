// AI of the hero's summons. It ignores the player's input and the auto attack switch. Its level decides how far it goes
// for enemies.
import { Utils } from '../../../core/Utils';
import type { Role } from '../../fighters/Role';
import { ComboAi } from './ComboAi';
import { BACK_BUCKETS, BUCKET, DASH_BUCKETS } from './heroTargets';

/** Seconds between two decisions. */
const BEAT = 0.3;
/** Chance per beat to attack, in percent. */
const ATTACK_RATE = 60;
const BEATS_AFTER_SLIDE = 3;
/**
 * Lists of targets beyond the dash band, which only level 3 goes for.
 */
const FAR: ReadonlySet<number> = new Set([BUCKET.LAST_FAR, BUCKET.FAR]);

export class HeroSummonAi extends ComboAi {
  /** 0: never attacks, 1: targets in range, 2: also within a dash, 3: all. */
  autoBattleLevel = 0;

  /**
   * A missing or unreadable level becomes 0, and then no list qualifies, since `levelOf` returns
   * at least 1.
   */
  override initProperties([level = '']: readonly string[]): void {
    this.breather.setInterval(BEAT);
    this.autoBattleLevel = Number.parseInt(level, 10) || 0;
  }

  protected override registMessage(): void {
    super.registMessage();
    this.onMessage('ON_RUN_START', this.onMoveStart);
    this.onMessage('ON_RUN_OVER', this.onMoveEnd);
  }

  private onMoveStart(): void {
    this.isPauseAutoAttack = true;
  }

  private onMoveEnd(): void {
    this.isPauseAutoAttack = false;
  }

  protected override onSlideStart(): void {
    this.timeWaiter.wait(BEATS_AFTER_SLIDE);
  }

  protected override onSlideOver(): void {
    // A slide may cut a run short. If its end were not reported, the pause would otherwise last
    // until the next run is over.
    this.isPauseAutoAttack = false;
    super.onSlideOver();
  }

  protected override _update(dt: number): void {
    if (this.isPauseAutoAttack || this.role.isPause || this.role.isDead() || this.BattleMgr?.isAiPause) return;
    if (!this.breather.breathe(dt) || this.timeWaiter.isNeedWait(1)) return;
    // At 60 percent per beat of 0.3 seconds, it tries about every half second on average.
    if (Utils.random(100) < ATTACK_RATE) this.tryAutoAtttack();
  }

  private tryAutoAtttack(): void {
    const lists = this.canCastSkill() ? this.getTargetListArray(this.searchRange) : undefined;
    // Takes the first filled list that the level allows, so the order of `BUCKET` sets the
    // priority. At level 1, lists that need a dash are passed over even if they come first.
    const bucket = lists?.findIndex((targets, i) => targets.length > 0 && this.autoBattleLevel >= levelOf(i)) ?? -1;
    if (bucket < 0) return;
    const targets = lists![bucket]!;
    // Levels 2 and 3 both dash; the attack follows in `onReached`.
    if (levelOf(bucket) > 1) this.pursueToNearestTarget(targets);
    else {
      if (BACK_BUCKETS.has(bucket)) this.role.turnBack();
      this.aiAttackTarget = targets[0];
      this.cast(targets[0]);
    }
  }

  private pursueToNearestTarget(targets: readonly Role[]): void {
    const target = this.nearestBy(targets, Math.hypot);
    if (!target) return;
    // Keeps the summon's own body radius as extra distance: a radius of 40 gives 140.
    this.dashTo(this.getSuitableAttackPosition(target, this.role.getBodyRadius() + 100));
    this.pursueTarget = target;
  }

  protected override onReached(target?: Role): void {
    // The target may have moved during the dash, so its position is checked again. If it was
    // removed, nothing is attacked.
    if (target) this.tryAttackTarget(target);
  }
}

function levelOf(bucket: number): number {
  if (FAR.has(bucket)) return 3;
  return DASH_BUCKETS.has(bucket) ? 2 : 1;
}
