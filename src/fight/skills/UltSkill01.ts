// Ult: after the cut-in, the hero goes for a nearby enemy and attacks.
import { Define } from '../../core/Define';
import { CharacterState } from '../../core/GameEnum';
import type { Character } from '../fighters/Character';
import { UltSkillComponent } from './UltSkillComponent';

export class UltSkill01 extends UltSkillComponent {
  /** True until she has reached a target. */
  private isSearching = false;

  protected override startAttack(): void {
    super.startAttack();
    this.hideUltEffectPanel();
    this.isSearching = true;
    const { HERO_MOVE_ATTACK_DISTANCE_X: x, HERO_MOVE_ATTACK_DISTANCE_Y: y } = Define;
    this.emitMessage('AUTO_FIND_TARGET', (target) => this.attack(target), 2 * x, y);
  }

  private attack(target?: Character): void {
    if (!this.isSearching) return;
    this.isSearching = false;
    const { role } = this;
    if (target) role._turnToTarget(target);
    role.skillTarget = target;
    role.state = CharacterState.ULT;
    this.emitMessage('PLAY_ANIMATION', this.config?.attackAnim);
    this.addMagicUnit();
  }

  protected override onUltAttackOver(): void {
    this.removeMagicUnit();
    this.onUltSkillEnd();
  }

  protected override onInterrupted(): void {
    const { state } = this.role;
    if (this.isSearching && state === CharacterState.PURSUE) return;
    // The target has gone: she attacks where she is.
    if (this.isSearching && state === CharacterState.IDLE) {
      this.attack();
      return;
    }
    this.isSearching = false;
    super.onInterrupted();
  }
}
