// Gives the hero skill energy at an interval: "0.2|20" gives 20 every 0.2 s.
import type { Hero } from '../fighters/hero/Hero';
import { BuffWithInterval, type Interval } from './BuffWithInterval';
import { numberOf } from './params';

interface Energy extends Interval {
  value: number;
}

export class RecoverSkillEnergy extends BuffWithInterval<Energy> {
  protected parseParamList([interval, value, effectId]: readonly string[]): Energy | undefined {
    // Gives up only when both cells are empty. "|20" still gives 20 every second, and an interval
    // of 0 also becomes 1.
    if (!interval && !value) return undefined;
    return { interval: numberOf(interval, 1), value: numberOf(value), effectId };
  }

  protected recover(): void {
    // Roles without this method are left alone. Taken off its object the method loses `this`,
    // hence the `call` with the role.
    const { addSkillEnergy } = this.role as Partial<Hero>;
    if (!addSkillEnergy) return;
    addSkillEnergy.call(this.role, this.params.value);
    this.showRecovery();
  }
}
