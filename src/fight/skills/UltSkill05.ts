// Ult: the hero attacks in front of the cut-in's backdrop, together with a magic unit.
import { UltSkillComponent } from './UltSkillComponent';

export class UltSkill05 extends UltSkillComponent {
  protected override startAttack(): void {
    super.startAttack();
    this.emitMessage('PLAY_ANIMATION', this.config?.attackAnim);
    this.addMagicUnit();
  }

  protected override onUltAttackOver(): void {
    this.hideUltEffectPanel();
    this.removeMagicUnit();
    super.onUltAttackOver();
  }
}
