// Base class of ults that strengthen the hero for a while. She fights as usual meanwhile.
import { UltSkillComponent } from './UltSkillComponent';

export abstract class TimedUltSkill extends UltSkillComponent {
  protected abstract readonly buffs: readonly string[];
  /** Name of the hero's property with additional seconds. */
  protected abstract readonly extraTime: string;
  private isOn = false;
  private total = 0;
  private timeLeft = 0;

  /** Hook for other changes to the hero. */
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

  /** Casting the ult again while it is active only restarts its time. */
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
