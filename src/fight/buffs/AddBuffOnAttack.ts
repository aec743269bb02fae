// Like `AddBuffOnEvent`, but doesn't count what it gives. If its flag was set earlier in the run, gives the buffs at
// once.
import type { BuffRow } from '../../tables/battle/BuffConfig';
import { AddBuffOnEvent } from './AddBuffOnEvent';

export class AddBuffOnAttack extends AddBuffOnEvent {
  override init(buffId: string, row: BuffRow): void {
    super.init(buffId, row);
    if (this.hasValidParams && this.effectCount > 0) this.addBuffList();
  }

  protected override addBuffList(): void {
    this.giveBuffs();
    this.checkLimit();
  }
}
