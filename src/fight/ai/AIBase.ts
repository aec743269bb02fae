// Minimal AI: returns to idle after hits, skills, movement and falls. Enough for chests and training dummies.
import { CharacterState } from '../../core/GameEnum';
import type { Character } from '../fighters/Character';
import { RoleComponent } from '../fighters/RoleComponent';

export class AIBase extends RoleComponent<Character> {
  protected override registMessage(): void {
    this.onMessage('ON_COME_OUT', this.onComeOut);
    this.onMessage('ON_CAST_SKILL', this.onCastSkill);
    this.onMessage('ON_SKILL_END', this.onSkillEnd);
    this.onMessage('ON_SKILL_INTERRUPT', this.onSkillInterrupt);
    this.onMessage('ON_HIT_END', this.onHitEnd);
    this.onMessage('ON_BE_STRIKE_FLY', this.onBeStrikeFly);
    this.onMessage('ON_HP_CHANGED', this.onHpChanged);
    this.onMessage('ON_ARRIVE_AIM_POSITION', this.onArriveAimPosition);
    this.onMessage('ON_MOVE_INTERRUPT', this.onMoveInterrupt);
    this.onMessage('ON_HIT_DOWN', this.onHitDown);
    this.onMessage('ON_DOWN_INTERRUPT', this.onDownInterrupt);
    this.onMessage('ON_STAND_UP', this.onStandUp);
    this.onMessage('ON_DEAD', this.onDead);
    this.onMessage('ON_REMOVE', this.onRemove);
  }

  /** `_settings`: what follows the class name in the table row. */
  initProperties(_settings: readonly string[]): void {}

  protected onComeOut(): void {
    // Fighters can't die during their entrance, so this is checked now.
    this.role.idle();
    this.role.checkDead();
  }

  protected onCastSkill(_skillId: string): void {}

  protected onSkillEnd(_skillId: string): void {
    this.role.idle();
    this.role.stopSkillDash();
  }

  protected onSkillInterrupt(): void {
    this.role.stopSkillDash();
  }

  protected onHitEnd(): void {
    this.role.idle();
  }

  protected onBeStrikeFly(): void {}

  protected onHpChanged(_change: number): void {}

  protected onArriveAimPosition(): void {
    this.role.aimPosition = undefined;
    this.role.idle();
  }

  protected onMoveInterrupt(): void {
    this.role.aimPosition = undefined;
  }

  protected onHitDown(): void {
    if (!this.role.checkDead()) this.role.delayStandUp(this.role.downTime);
  }

  protected onDownInterrupt(): void {
    this.role.cancelStandup();
  }

  protected onStandUp(): void {
    this.role.idle();
  }

  protected onDead(): void {}

  /** The body may stay, as that of a freed prisoner does. */
  protected onRemove(): void {
    this.destroy();
  }

  /** Also true in the recovery phase of an attack, after its hit. */
  canCastSkill(): boolean {
    return this.role.canChangeState(CharacterState.SKILL) && !this.role.isInSkillAttack();
  }
}
