// Mine: goes off when an enemy comes near, or after a time.
import { Utils } from '../../core/Utils';
import { parseRange, type Range } from '../../data/cells';
import { MagicUnit } from './MagicUnit';

const CHECK_INTERVAL = 0.1;
const TARGET_RULE = { targetType: 'enemy', effectType: 'damage', ignoreBarrier: 1, floatTarget: 1 } as const;

export class TriggerUnit extends MagicUnit {
  idleAnim = '';
  triggerAnim = '';
  /** Seconds; 0: no time limit. */
  autoTriggerTime = 5;
  triggerRange = '';
  triggerTimes = 1;
  private range: Range | undefined;
  private triggered = 0;
  private isIdle = false;
  private autoTimer = 0;
  private checkTimer = 0;

  /**
   * Its own state is ready before super.onInit(), so that whatever runs from there finds the range
   * parsed and the counters reset.
   */
  protected override onInit(): void {
    this.range = parseRange(this.triggerRange);
    this.triggered = 0;
    this.checkTimer = CHECK_INTERVAL;
    super.onInit();
  }

  /**
   * Also runs after each blast but the last, so every new wait gets the full autoTriggerTime
   * again.
   */
  protected override enter(): void {
    this.isIdle = true;
    this.autoTimer = this.autoTriggerTime;
    this.emitMessage('PLAY_ANIMATION', this.idleAnim);
  }

  protected override _update(dt: number): void {
    super._update(dt);
    if (this.isInited && this.isIdle && (this.isTimeUp(dt) || this.isTargetNear(dt))) this.trigger();
  }

  /**
   * With autoTriggerTime 0 the first line answers, and the mine waits for a target without end.
   */
  private isTimeUp(dt: number): boolean {
    if (this.autoTimer <= 0) return false;
    this.autoTimer -= dt;
    return this.autoTimer <= 0;
  }

  /**
   * Looks for targets only now and then. With frames of 0.04 s the timer goes 0.1, 0.06, 0.02,
   * -0.02, and the fourth frame searches.
   */
  private isTargetNear(dt: number): boolean {
    if (this.checkTimer > 0) {
      this.checkTimer -= dt;
      return false;
    }
    this.checkTimer = CHECK_INTERVAL;
    return Boolean(Utils.fieldMgr('AttackMgr')?.hasTargetInRange(this, TARGET_RULE, this.range));
  }

  /**
   * Clearing isIdle stops both checks until enter() sets it again.
   */
  private trigger(): void {
    this.triggered++;
    this.isIdle = false;
    this.emitMessage('PLAY_ANIMATION', this.triggerAnim);
  }

  /**
   * With triggerTimes 2 the first blast leads back to enter(), since 1 < 2, and the second removes
   * the mine.
   */
  protected override onAnimFinished(): void {
    if (this.triggered >= this.triggerTimes) this.removeSelf();
    else this.enter();
  }
}
