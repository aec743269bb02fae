// Gives the hero skill energy on a role message. `percent` is a percentage of the energy of one skill point.
import type { Hero } from '../fighters/hero/Hero';
import { BuffBase } from './BuffBase';
import { numberOf } from './params';

interface Energy {
  triggerEvent: string;
  percent: number;
  value: number;
}

export class AddUltEnergyOnEvent extends BuffBase<Energy> {
  protected parseParamList([triggerEvent, percent, value]: readonly string[]): Energy | undefined {
    return triggerEvent ? { triggerEvent, percent: numberOf(percent), value: numberOf(value) } : undefined;
  }

  protected override onInit(): void {
    this.listen(this.params.triggerEvent, this.onTrigger);
  }

  private onTrigger(): void {
    const { percent, value } = this.params;
    const energy = (this.role.getProperty('skillEnergyUnit') * percent) / 100 + value;
    (this.role as Partial<Hero>).addSkillEnergy?.(energy);
  }
}
