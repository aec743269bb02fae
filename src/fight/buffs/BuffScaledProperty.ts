// Base class of buffs whose property bonus follows a value in the fight, such as the combo.
import { BuffBase } from './BuffBase';
import { numberOf } from './params';

export interface Growth {
  propertyName: string;
  addPercent: number;
  /** 0: no limit. */
  maxPercent: number;
  addValue: number;
  maxValue: number;
}

/**
 * Trailing numbers may be left out: "attack|2" gives an `addPercent` of 2 and 0 for the rest, so
 * no limits and no flat bonus.
 */
export function parseGrowth([propertyName = '', ...numbers]: readonly string[]): Growth {
  const [addPercent = 0, maxPercent = 0, addValue = 0, maxValue = 0] = numbers.map((field) => numberOf(field));
  return { propertyName, addPercent, maxPercent, addValue, maxValue };
}

const upTo = (most: number, value: number) => (most ? Math.min(most, value) : value);

export abstract class BuffScaledProperty<P extends Growth> extends BuffBase<P> {
  private currAddPercent = 0;
  private currAddValue = 0;

  /**
   * Takes the total number of steps, not the change. With `addPercent` 2 and `maxPercent` 10, 3
   * steps give 6 % and 7 steps give 10 % instead of 14 %.
   */
  protected setSteps(steps: number): void {
    const { addPercent, maxPercent, addValue, maxValue } = this.params;
    this.setBonus(upTo(maxPercent, steps * addPercent), upTo(maxValue, steps * addValue));
  }

  private setBonus(percent: number, value: number): void {
    // Just the difference is passed on, because the role adds up what it gets: from 6 % to 10 %
    // adds 4, and back to 2 % adds -8.
    const morePercent = percent - this.currAddPercent;
    const moreValue = value - this.currAddValue;
    if (!morePercent && !moreValue) return;
    this.currAddPercent = percent;
    this.currAddValue = value;
    this.role.addBuffProperty(this.params.propertyName, morePercent, moreValue);
  }

  /**
   * Going back to zero takes away exactly what is still applied, whatever the last step was.
   */
  protected override onEnd(): void {
    this.setBonus(0, 0);
  }
}
