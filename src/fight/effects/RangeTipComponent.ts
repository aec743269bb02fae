// Removes a fighter's telegraph when its attack ends or is interrupted.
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
