// "time;seconds": holds once per period.
import { parseIntParams } from '../../core/helpers/values';
import type { Trigger } from './Trigger';
import { TriggerCondition } from './TriggerCondition';

export class ConditionTime extends TriggerCondition {
  /** Whole seconds; fractions are cut off. */
  waitTime = 0;
  restTime = 0;

  override init(trigger: Trigger, seconds?: string): void {
    super.init(trigger);
    this.waitTime = parseIntParams(seconds) ?? 0;
    this.restTime = this.waitTime;
  }

  /**
   * Reports true and then false within the same frame, so the condition is a short pulse and
   * doesn't stay met.
   */
  override update(dt: number): void {
    const { BattleMgr } = this;
    if (!BattleMgr?.getHero() || BattleMgr.isPause || this.trigger.isTriggerCountOver()) return;
    this.restTime -= dt;
    if (this.restTime < 0) {
      this.report(true);
      // Adding keeps the overshoot: with a period of 2, a rest of -0.04 becomes 1.96. A period of
      // 0 reports true in each unpaused frame.
      this.restTime += this.waitTime;
    }
    this.report(false);
  }
}
