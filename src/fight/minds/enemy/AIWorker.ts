// What all enemies who compete for a place to attack have in common: while one holds it, it is told to attack again and again.
// Thrown into the air it leaves its place to somebody else.
import { CharacterState } from '../../../core/GameEnum';
import { AIEnemy } from './AIEnemy';

export abstract class AIWorker extends AIEnemy {
  protected get isIdle(): boolean {
    return this.role.state === CharacterState.IDLE;
  }

  override startWork(slot: number): void {
    this.cmdPool.setFixedCmd('Attack', slot);
  }

  /** Also the attack that it has begun: who seldom strikes by himself would wait for its end for long. */
  override endWork(): void {
    this.cmdPool.clearFixedCmd();
    this.checkSkillCmdEnd();
  }

  /** True when it had none and was let in, be it to wait. */
  protected registForAttack(): boolean {
    return !!this.commander_list.attack?.regist(this);
  }

  protected leaveAttack(): void {
    this.commander_list.attack?.unRegist(this);
  }

  protected override onBeStrikeFly(): void {
    super.onBeStrikeFly();
    this.leaveAttack();
  }

  protected override onStandUp(): void {
    super.onStandUp();
    this.registForAttack();
  }
}
