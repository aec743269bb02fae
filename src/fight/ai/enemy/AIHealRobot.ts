// AI of healers: heals the most injured ally, but no other healers.
import type { Character } from '../../fighters/Character';
import { AIEnemy } from './AIEnemy';

/**
 * Uses each beat without a command to cast its first skill on the living ally with the lowest
 * share of hit points, the earlier one on a tie. Random attacks are switched off. If nobody is
 * hurt, the cast gets no target and does nothing.
 */
export class AIHealRobot extends AIEnemy {
  override initProperties([interval = '']: readonly string[]): void {
    this.breather.setInterval(Number.parseFloat(interval) || 1);
  }

  protected override isAttack(): boolean {
    return false;
  }

  protected override selfAction(): void {
    this.TryCastSkill(this.role.skillList[0], this.findPatient());
  }

  private findPatient(): Character | undefined {
    const friends = this.BattleMgr?.node.get('EnemyMgr')?.enemyList ?? [];
    let patient: Character | undefined;
    for (const friend of friends) {
      if (friend.type === 'healer' || friend.isDead() || friend.getHpPercent() >= 1) continue;
      if (!patient || friend.getHpPercent() < patient.getHpPercent()) patient = friend;
    }
    return patient;
  }
}
