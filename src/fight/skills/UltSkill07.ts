// Ult: a single strong attack.
import { UltSkillComponent } from './UltSkillComponent';

const FORCE = 'summon_skilleffect_Ult_bigskill_force_1';

export class UltSkill07 extends UltSkillComponent {
  /**
   * Plays no attack animation, so nothing would report its end: the ult has to finish here itself.
   */
  protected override startAttack(): void {
    this.hideUltEffectPanel();
    this.role.onAttackEffect(FORCE);
    this.onUltSkillEnd();
  }
}
