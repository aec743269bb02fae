// She strikes before the backdrop of her cut-in, together with what she has sent out.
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
