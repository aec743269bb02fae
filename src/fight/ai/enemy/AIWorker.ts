// Base class of AIs that compete for attack slots. While it holds a slot, it repeats the attack command. It gives the
// slot up when it is launched into the air.
import { CharacterState } from '../../../core/GameEnum';
import { AIEnemy } from './AIEnemy';

export abstract class AIWorker extends AIEnemy {
  protected get isIdle(): boolean {
    return this.role.state === CharacterState.IDLE;
  }

  override startWork(slot: number): void {
    this.cmdPool.setFixedCmd('Attack', slot);
  }

  /** Also ends the current attack command, which could take long for enemies that rarely attack. */
  override endWork(): void {
    this.cmdPool.clearFixedCmd();
    this.checkSkillCmdEnd();
  }

  /** Returns true if it was newly registered, even if it has to wait for a slot. */
  protected registForAttack(): boolean {
    return !!this.commander_list.attack?.regist(this);
  }

  protected releaseAttackSlot(): void {
    this.commander_list.attack?.unRegist(this);
  }

  protected override onBeStrikeFly(): void {
    super.onBeStrikeFly();
    this.releaseAttackSlot();
  }

  protected override onStandUp(): void {
    super.onStandUp();
    this.registForAttack();
  }
}
