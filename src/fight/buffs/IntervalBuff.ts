// Gives its holder other buffs each time its cooldown ends: "5|brave;calm" does so every 5 s.
import { parseIds } from '../../data/cells';
import { BuffWithCd } from './BuffWithCd';
import { numberOf } from './params';

interface Settings {
  cd: number;
  buffList: string[];
}

export class IntervalBuff extends BuffWithCd<Settings> {
  protected parseParamList([cd, buffList]: readonly string[]): Settings | undefined {
    return cd && buffList ? { cd: numberOf(cd), buffList: parseIds(buffList) } : undefined;
  }

  protected override onAdd(): void {
    this.resetCd();
  }

  protected override onCdOver(): void {
    for (const id of this.params.buffList) this.role.addBuff(id);
    if (this.valid) this.resetCd();
  }
}
