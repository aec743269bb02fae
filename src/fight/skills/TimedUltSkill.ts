// Makes the hero stronger for a while, in which she fights as she always does.
import { UltSkillComponent } from './UltSkillComponent';

export abstract class TimedUltSkill extends UltSkillComponent {
  protected abstract readonly buffs: readonly string[];
  /** Of the hero: seconds on top. */
  protected abstract readonly extraTime: string;
  private isOn = false;
  private total = 0;
  private timeLeft = 0;

  /** What else changes on her. */
  protected onChange?(isOn: boolean): void;

  protected override startAttack(): void {
    this.hideUltEffectPanel();
    this.change(true);
    this.isCasting = false;
    this.emitMessage('ULT_SKILL_END');
    this.emit('ENABLE_CTRL');
    this.emit('ON_ULT_SKILL_ENERGY_EMPTY');
    this.total = (this.config?.duration ?? 0) + this.role.getProperty(this.extraTime);
    this.timeLeft = this.total;
  }

  protected override _update(dt: number): void {
    super._update(dt);
    if (this.timeLeft <= 0) return;
    this.timeLeft -= dt;
    if (this.timeLeft > 0) {
      this.emit('UPDATE_ULT_SKILL_ENERGY', this.timeLeft / this.total);
      return;
    }
    this.change(false);
    this.emit('ULT_SKILL_END');
  }

  /** Cast again while it lasts, it only begins anew. */
  private change(isOn: boolean): void {
    if (isOn === this.isOn) return;
    this.isOn = isOn;
    for (const id of this.buffs) {
      if (isOn) this.role.addBuff(id);
      else this.role.removeBuff(id);
    }
    this.onChange?.(isOn);
  }

  override onDestroy(): void {
    if (this.isOn) for (const id of this.buffs) this.role.removeBuff(id);
    super.onDestroy();
  }
}
