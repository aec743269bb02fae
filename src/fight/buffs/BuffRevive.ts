// Revives its holder when added, with `hpPercent` of max HP.
import { BuffBase } from './BuffBase';
import { numberOf } from './params';

interface Share {
  hpPercent: number;
}

export class BuffRevive extends BuffBase<Share> {
  protected parseParamList([percent]: readonly string[]): Share {
    return { hpPercent: numberOf(percent, 100) };
  }

  protected override onAdd(): void {
    this.role.revive(this.params.hpPercent);
  }
}
