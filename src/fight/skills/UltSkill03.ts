// He only sends out what fights for him.
import { UltSkillComponent } from './UltSkillComponent';

export class UltSkill03 extends UltSkillComponent {
  protected override castUltSkill(): void {
    super.castUltSkill();
    this.addMagicUnit();
  }

  /** It goes on without him. */
  protected override startAttack(): void {
    this.hideUltEffectPanel();
    this.onUltSkillEnd();
  }
}
