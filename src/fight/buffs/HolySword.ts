// Gives other buffs at every tenth hit of a combo, more of them the longer it is. They are permanent.
import { parseIds } from '../../data/cells';
import { BuffBase } from './BuffBase';

interface Settings {
  buffList: string[];
}

const HITS_A_TIER = 10;
const MAX = 20;

export class HolySword extends BuffBase<Settings> {
  /** Number of tiers of the current combo that were already rewarded. */
  private tier = 0;

  protected parseParamList([buffList]: readonly string[]): Settings | undefined {
    return buffList ? { buffList: parseIds(buffList) } : undefined;
  }

  protected override onInit(): void {
    this.onMessage('HIT_COMBO_CHANGED', this.onCombo);
    this.give(this.role.getBuffFlag(this.config.overFlag ?? '') ?? 0);
  }

  private onCombo(combo: number): void {
    if (combo <= 0) this.tier = 0;
    let count = 0;
    for (; this.tier < Math.floor(combo / HITS_A_TIER); this.tier++) {
      count += Math.min(MAX, 5 + Math.floor(this.tier / 5));
    }
    this.give(count);
  }

  private give(count: number): void {
    if (count > 0) for (const id of this.params.buffList) this.role.addBuff(id, count);
  }
}
