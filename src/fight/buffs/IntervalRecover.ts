// Heals at an interval: "1|0.5|0|leaves" heals 0.5 % of max HP every second.
import { BuffWithInterval, type Interval } from './BuffWithInterval';
import { numberOf } from './params';

interface Healing extends Interval {
  percent: number;
  value: number;
}

export class IntervalRecover extends BuffWithInterval<Healing> {
  private healValue = 0;

  protected parseParamList([interval, percent, value, effectId]: readonly string[]): Healing | undefined {
    // One of the first two fields is enough, but a flat `value` alone isn't: "||5" is rejected.
    if (!interval && !percent) return undefined;
    return { interval: numberOf(interval, 1), percent: numberOf(percent), value: numberOf(value), effectId };
  }

  protected override onInit(): void {
    // Computed once, before the first stack acts, so later changes of the holder's properties or
    // of the stacks don't alter the amount.
    this.healValue = this.role.getHealValue(this.params.percent, this.params.value);
  }

  protected recover(): void {
    // The interval has already restarted by now, so a blocked heal is skipped, not postponed.
    if (!this.role.canHeal()) return;
    this.role.healByValue(this.healValue);
    this.showRecovery();
  }
}
