// Heals once, when added: "10|5" heals 10 % of max HP plus 5.
import { BuffBase } from './BuffBase';
import { numberOf } from './params';

interface Healing {
  healPercent: number;
  healValue: number;
}

export class BuffHeal extends BuffBase<Healing> {
  protected parseParamList([percent, value]: readonly string[]): Healing {
    return { healPercent: numberOf(percent), healValue: numberOf(value) };
  }

  protected override onAdd(count: number): void {
    const { healPercent, healValue } = this.params;
    // The share is rounded before it is multiplied by the stacks. With 255 max HP, "10|5" and 2
    // stacks: 25.5 becomes 26, plus 5 is 31, times 2 heals 62.
    const share = Math.round((this.role.getProperty('maxHp') * healPercent) / 100);
    this.role.healByValue((share + healValue) * count);
  }
}
