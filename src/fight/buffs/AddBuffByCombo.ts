// Gives other buffs, one stack per hit of the hero's combo.
import { BuffFollowingCount } from './BuffFollowingCount';

export class AddBuffByCombo extends BuffFollowingCount {
  protected override onInit(): void {
    this.onMessage('HIT_COMBO_CHANGED', this.follow);
  }
}
