// AI of enemies that charge at the hero from a distance, and then step back.
import { CharacterState } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import { AISpecialist } from './AISpecialist';

/**
 * Prefers the normal attack while it holds a slot, charges on some beats if that fails, and
 * otherwise closes in on the hero unless it is already running. Without a command it first
 * registers for a slot, then charges by chance or approaches from a random side.
 */
const STEP_BACK = [200, 20] as const;
/** Tries to charge on every third beat. */
const CHARGE_INTERVAL = 3;

export class AIChargeAttackEnemy extends AISpecialist {
  override cmdAttack(slot: number | undefined): void {
    if (this.TryCastSkill(this.getAttackSkillId(), this.target)) return;
    if (this.frameIndex % CHARGE_INTERVAL === 0 && this.trySpecialSkill()) {
      // Queued commands go before the repeated attack command, so it steps back first and gives up
      // its slot afterwards.
      this.cmdPool.pushCmd('StepBack', STEP_BACK);
      this.cmdPool.pushCmd('Unregist', 'attack');
    } else if (this.role.state !== CharacterState.RUN) this.comeNear(slot);
  }

  private comeNear(index: number | undefined): void {
    const { target } = this;
    if (target) this.safeMoveToPosition(target, this.getNearlyAttackPositionByIndex(this.specialSkill, target, index));
  }

  protected override selfAction(tick: number): void {
    if (!this.isIdle || this.registForAttack()) return;
    if (this.isAttack(tick) && this.trySpecialSkill()) this.cmdPool.pushCmd('StepBack', STEP_BACK);
    else this.comeNear(Utils.random(1, 3));
  }
}
