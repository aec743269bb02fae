// AI of melee enemies: approach the hero and attack as soon as possible. Without an attack slot they sometimes wander
// around her.
import { AIWorker } from './AIWorker';

const REST = 15;

export class AIEnemyNearAttack extends AIWorker {
  private wanderRate = 400;

  override initProperties(settings: readonly string[]): void {
    super.initProperties(settings);
    this.wanderRate = Number.parseInt(settings[3] ?? '', 10) || 400;
  }

  protected override initSkill(): void {
    super.initSkill();
    this.addAttackId(this.role.skillList[1]);
  }

  override cmdAttack(slot: number | undefined): void {
    const skillId = this.getAttackSkillId();
    const { target } = this;
    if (!skillId || !target || this.TryCastSkill(skillId, target)) return;
    this.safeMoveToPosition(target, this.getFixedAttackPositionByIndex(skillId, target, slot));
  }

  protected override selfAction(): void {
    if (!this.isIdle || !this.roll(1000, this.wanderRate)) return;
    this.disguiseWander(this.target!, 200, 300, 200);
    this.cmdPool.pushCmd('Wait', REST);
  }

  override enterTeam(): void {
    this.refreshTeamPosition(20, 20);
  }
}
