// Ult: only summons a magic unit.
import { UltSkillComponent } from './UltSkillComponent';

export class UltSkill03 extends UltSkillComponent {
  protected override castUltSkill(): void {
    super.castUltSkill();
    this.addMagicUnit();
  }

  /** The magic unit continues without her. */
  protected override startAttack(): void {
    this.hideUltEffectPanel();
    this.onUltSkillEnd();
  }
}
