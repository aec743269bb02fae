// She only sends out what fights for her.
import { UltSkillComponent } from './UltSkillComponent';

export class UltSkill03 extends UltSkillComponent {
  protected override castUltSkill(): void {
    super.castUltSkill();
    this.addMagicUnit();
  }

  /** It goes on without her. */
  protected override startAttack(): void {
    this.hideUltEffectPanel();
    this.onUltSkillEnd();
  }
}
