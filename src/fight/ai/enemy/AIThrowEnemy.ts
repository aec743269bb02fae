// AI of ranged enemies: throw from a distance, and keep away from the hero.
import { AISpecialist } from './AISpecialist';

/**
 * Throws its special skill from a band of distance around the hero, and moves within that band
 * when it can't throw. Without a command it registers for a slot, then tries a throw, then wanders
 * by chance and rests. The slot is freed after a skill ends.
 */
const REST = 5;

export class AIThrowEnemy extends AISpecialist {
  private throwRange = 350;
  private wanderRate = 400;

  override initProperties(settings: readonly string[]): void {
    super.initProperties(settings);
    this.throwRange = Number.parseInt(settings[3] ?? '', 10) || 350;
    this.wanderRate = Number.parseInt(settings[4] ?? '', 10) || 400;
  }

  override cmdAttack(): void {
    if (!this.trySpecialSkill()) this.keepAway();
  }

  private keepAway(): void {
    // With a range of 350, x is drawn up to 350 from the hero and offsets under 250 are pushed out
    // to 250.
    if (this.target) this.disguiseWander(this.target, this.throwRange, 300, this.throwRange - 100);
  }

  protected override selfAction(tick: number): void {
    if (!this.isIdle || this.registForAttack() || (this.isAttack(tick) && this.trySpecialSkill())) return;
    if (!this.roll(1000, this.wanderRate)) return;
    this.keepAway();
    this.cmdPool.pushCmd('Wait', REST);
  }

  protected override onSkillEnd(skillId: string): void {
    super.onSkillEnd(skillId);
    this.releaseAttackSlot();
  }
}
