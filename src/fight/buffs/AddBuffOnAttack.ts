// As the other, but it doesn't count what it gives; what was given earlier in the run it gives again at once.
import type { BuffRow } from '../../tables/battle/BuffConfig';
import { AddBuffOnEvent } from './AddBuffOnEvent';

export class AddBuffOnAttack extends AddBuffOnEvent {
  override init(buffId: string, row: BuffRow): void {
    super.init(buffId, row);
    if (this.works && this.effectCount > 0) this.addBuffList();
  }

  protected override addBuffList(): void {
    this.giveBuffs();
    this.checkLimit();
  }
}
