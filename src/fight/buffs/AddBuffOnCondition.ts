// Gives its holder another buff while a condition holds: "calm;2|hpLower:50". With "odds:10", gives it permanently,
// with a chance of 10 in 1000.
import { Utils } from '../../core/Utils';
import { BuffBase } from './BuffBase';
import { conditions } from './conditions';
import { type BuffCount, numberOf, parseBuffCounts } from './params';

interface Settings {
  buff: BuffCount;
  condition: string;
  value: number;
}

export class AddBuffOnCondition extends BuffBase<Settings> {
  /** Whether the other buff is held. */
  private isEffect = false;

  protected parseParamList([buffList, condition]: readonly string[]): Settings | undefined {
    if (!buffList || !condition) return undefined;
    const [name = '', value] = condition.split(':');
    // Only the first entry of the list is used: "calm;2" becomes 2 stacks of `calm`.
    return { buff: parseBuffCounts(buffList, ';')[0]!, condition: name, value: numberOf(value) };
  }

  protected override onInit(): void {
    const message = conditions[this.params.condition]?.message;
    if (message) this.listen(message, this.checkIsEffect);
  }

  /**
   * The condition may already hold when the buff is added, and no message would announce that.
   */
  protected override onAdd(): void {
    this.checkIsEffect();
  }

  private checkIsEffect(): void {
    if (this.count <= 0) return;
    const { buff, condition, value } = this.params;
    if (condition === 'odds') {
      // This path leaves `isEffect` false, so `onEnd` doesn't take the buff back.
      if (Utils.random(1000) <= value) this.role.addBuff(buff.id, buff.count);
      return;
    }
    // An unknown condition gives undefined, which leaves the state as it is.
    const holds = conditions[condition]?.holds(this.role, value);
    if (holds !== undefined) this.setPropertyEffect(holds);
  }

  private setPropertyEffect(on: boolean): void {
    // Acts only when the state changes. Otherwise each message sent while the condition holds
    // would add `count` more stacks, of which only one portion would be removed later.
    if (on === this.isEffect) return;
    this.isEffect = on;
    const { id, count } = this.params.buff;
    if (on) this.role.addBuff(id, count);
    else this.role.removeBuff(id, count);
  }

  protected override onEnd(): void {
    this.setPropertyEffect(false);
  }
}
