// On `addEvent`, gives the holder other buffs, one stack per count of a buff flag; on `removeEvent`, takes them back:
// "ON_SKILL_OVER|kills|brave;calm|ON_IDLE".
import { parseIds } from '../../data/cells';
import { BuffBase } from './BuffBase';

interface Settings {
  addEvent: string;
  buffFlag: string;
  buffList: string[];
  removeEvent: string | undefined;
}

export class AddBuffByBuffFlag extends BuffBase<Settings> {
  /**
   * Stacks handed out by the last `addEvent`; 0 means there is nothing to take back.
   */
  private given = 0;

  protected parseParamList([addEvent, buffFlag, buffList, removeEvent]: readonly string[]): Settings | undefined {
    if (!addEvent || !buffFlag || !buffList) return undefined;
    return { addEvent, buffFlag, buffList: parseIds(buffList), removeEvent };
  }

  protected override onInit(): void {
    const { addEvent, removeEvent } = this.params;
    this.listen(addEvent, this.give);
    if (removeEvent) this.listen(removeEvent, this.onEnd);
  }

  private give(): void {
    // The flag is read at the moment of the event: with `kills` at 3, `brave` and `calm` get 3
    // stacks each. Later changes of the flag don't alter what was given.
    const count = this.role.getBuffFlag(this.params.buffFlag) ?? 0;
    if (this.count <= 0 || count <= 0) return;
    this.given = count;
    for (const id of this.params.buffList) this.role.addBuff(id, count);
  }

  /**
   * Also the listener for `removeEvent`. `given` is cleared first, so when the buff ends after
   * that event, nothing is taken twice.
   */
  protected override onEnd(): void {
    const count = this.given;
    this.given = 0;
    if (count > 0) for (const id of this.params.buffList) this.role.removeBuff(id, count);
  }
}
