// AI of enemies that jump at the hero, and then step back.
import { AISpecialist } from './AISpecialist';

/**
 * Jumps with its special skill when it can and approaches the hero when it can't. Without a
 * command it registers for a slot first, then retreats if she is too close. After a skill ends it
 * frees the slot and steps back if she is still alive.
 */
const NEAR = { x: 200, y: 150 };

export class AIJumpAttackEnemy extends AISpecialist {
  override cmdAttack(): void {
    if (!this.trySpecialSkill()) this.comeNear();
  }

  private comeNear(): void {
    const { target } = this;
    if (target) this.safeMoveToPosition(target, this.getNearlyAttackPosition(this.specialSkill, target));
  }

  protected override selfAction(tick: number): void {
    if (!this.isIdle || this.registForAttack()) return;
    if (this.isHeroNear()) this.goBack();
    else if (!this.isAttack(tick) || !this.trySpecialSkill()) this.comeNear();
  }

  private isHeroNear(): boolean {
    const own = this.role.getLogicPosition();
    const hero = this.target!.getLogicPosition();
    // Both limits must hold: 150 aside but 200 apart in depth is not near.
    return Math.abs(hero.x - own.x) < NEAR.x && Math.abs(hero.y - own.y) < NEAR.y;
  }

  private goBack(): void {
    this.stepback(200, 50);
  }

  protected override onSkillEnd(skillId: string): void {
    super.onSkillEnd(skillId);
    this.releaseAttackSlot();
    if (this.target && !this.target.isDead()) this.goBack();
  }
}
