// Property bonus that grows with missing hit points: "50|1|attack|1|50|0|0" adds 1 % attack per percent below 50 %, up
// to 50 %.
import { BuffScaledProperty, type Growth, parseGrowth } from './BuffScaledProperty';
import { numberOf } from './params';

interface Settings extends Growth {
  lowerPercent: number;
  perPercent: number;
}

export class AddPropertyByHpPercent extends BuffScaledProperty<Settings> {
  protected parseParamList([lower, per, ...growth]: readonly string[]): Settings | undefined {
    if (!lower || !per || !growth[0] || !growth[1]) return undefined;
    return { lowerPercent: numberOf(lower), perPercent: numberOf(per, 1), ...parseGrowth(growth) };
  }

  protected override onInit(): void {
    this.onMessage('ON_HP_CHANGED', this.followHp);
  }

  /**
   * Hit points may already be low when the buff is added, without a change to report it.
   */
  protected override onAdd(): void {
    this.followHp();
  }

  private followHp(): void {
    const { lowerPercent, perPercent } = this.params;
    // With "50|5" and 28 % of hit points left, 22 are missing, which makes 4 full steps. At or
    // above the limit the steps return to 0.
    const missing = lowerPercent - 100 * this.role.getHpPercent();
    this.setSteps(missing > 0 ? Math.floor(missing / perPercent) : 0);
  }
}
