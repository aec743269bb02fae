// Takes the mark of a blow away when the blow is over, or will never land.
import type { Character } from '../fighters/Character';
import { RoleComponent } from '../fighters/RoleComponent';

export class RangeTipComponent extends RoleComponent<Character> {
  protected override registMessage(): void {
    this.onMessage('ON_STATE_CHANGED', this.removeRangeTip);
    this.onMessage('ON_SKILL_OVER', this.removeRangeTip);
  }

  private removeRangeTip(): void {
    this.role.removeRangeTip();
  }
}
