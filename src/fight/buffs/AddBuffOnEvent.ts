// Gives its holder other buffs on a role message: "ON_HIT_TARGET_OVER|addCrit05|20|1" does so at most 20 times, and
// takes them back when this buff ends.
import { Utils } from '../../core/Utils';
import { parseIds } from '../../data/cells';
import { BuffWithCd } from './BuffWithCd';
import { type BuffCount, numberOf, parseBuffCounts } from './params';

interface Settings {
  triggerEvent: string;
  buffList: BuffCount[];
  /** 0: no limit. */
  maxCount: number;
  removeBuffOnRemove: number;
  cd: number;
  /** Percent. */
  rate: number;
  finishCdEvents: string[];
}

export class AddBuffOnEvent extends BuffWithCd<Settings> {
  /** Number of times the buffs were given; kept for the whole run if the row has an `overFlag`. */
  protected effectCount = 0;

  protected parseParamList([triggerEvent, buffList, ...more]: readonly string[]): Settings | undefined {
    // Only the message and the buffs are required. The other fields become 0 when absent, except
    // `rate`, which becomes 100.
    if (!triggerEvent || !buffList) return undefined;
    const [maxCount, removeBuffOnRemove, cd, rate, finishCdEvents] = more;
    return {
      triggerEvent,
      buffList: parseBuffCounts(buffList),
      maxCount: numberOf(maxCount),
      removeBuffOnRemove: numberOf(removeBuffOnRemove),
      cd: numberOf(cd),
      rate: numberOf(rate, 100),
      finishCdEvents: parseIds(finishCdEvents),
    };
  }

  protected override onInit(): void {
    const { triggerEvent, finishCdEvents } = this.params;
    // Continues from the count stored in the flag, so a limit reached earlier in the run still
    // holds for a new instance.
    this.effectCount = this.role.getBuffFlag(this.config.overFlag ?? '') ?? 0;
    for (const message of finishCdEvents) this.listen(message, this.finishCdImmediately);
    this.listen(triggerEvent, this.onTrigger);
  }

  /**
   * Removes the buff at once if the stored count has already reached the limit.
   */
  protected override onAdd(): void {
    this.checkLimit();
  }

  private get isUsedUp(): boolean {
    const { maxCount } = this.params;
    return maxCount > 0 && this.effectCount >= maxCount;
  }

  protected checkLimit(): void {
    if (this.isUsedUp) this.removeSelf();
  }

  private onTrigger(): void {
    // A failed roll neither starts the cooldown nor uses up one of the `maxCount` times.
    if (this.count <= 0 || !this.isReady || this.isUsedUp || Utils.random(100) > this.params.rate) return;
    this.addBuffList();
  }

  protected addBuffList(): void {
    this.giveBuffs();
    // Must come before `checkLimit`, which compares this count: with a `maxCount` of 3, the third
    // time ends the buff.
    this.effectCount++;
    if (this.config.overFlag) this.role.addBuffFlag(this.config.overFlag);
    this.checkLimit();
  }

  /**
   * Kept apart from the counting, because `AddBuffOnAttack` gives the buffs without it.
   */
  protected giveBuffs(): void {
    this.resetCd();
    for (const { id, count } of this.params.buffList) this.role.addBuff(id, count);
  }

  protected override onEnd(): void {
    const { removeBuffOnRemove, buffList } = this.params;
    // Each time gave `count` stacks, so 3 times with 2 stacks takes back 6. The counter is cleared
    // before the removal, so a repeated call takes nothing.
    const times = this.effectCount;
    if (!removeBuffOnRemove || times <= 0) return;
    this.effectCount = 0;
    for (const { id, count } of buffList) this.role.removeBuff(id, count * times);
  }
}
