// AI of common enemies: wander around the hero and attack when she comes near. With an attack slot they approach her.
import { Utils } from '../../../core/Utils';
import { AIWorker } from './AIWorker';

const WORKING_RATE = 400;

export class AIWeedEnemy extends AIWorker {
  /** Maximum offset from its position in a formation. */
  RANDOM_POS_X = 30;
  RANDOM_POS_Y = 50;
  /** Beat after which it moves on. */
  next_refresh_frame = 0;

  override initProperties(settings: readonly string[]): void {
    super.initProperties(settings);
    this.ATTACK_RATE = Number.parseInt(settings[2] ?? '', 10) || 50;
  }

  protected override initSkill(): void {
    super.initSkill();
    this.addAttackId(this.role.skillList[1]);
  }

  override startWork(slot: number): void {
    super.startWork(slot);
    this.ATTACK_RATE += WORKING_RATE;
  }

  override endWork(): void {
    super.endWork();
    this.ATTACK_RATE -= WORKING_RATE;
  }

  /** Only approaches the hero: the attack follows on a later beat, and ends this command. */
  override cmdAttack(slot: number | undefined): void {
    const skillId = this.getAttackSkillId();
    const { target } = this;
    if (skillId && target) this.safeMoveToPosition(target, this.getFixedAttackPositionByIndex(skillId, target, slot));
  }

  protected override selfAction(tick: number): void {
    if (this.commander_list.team) {
      this.refreshTeamPosition(this.RANDOM_POS_X, this.RANDOM_POS_Y);
      this.next_refresh_frame = tick + Utils.random(2, 7);
    } else if (tick > this.next_refresh_frame) {
      this.disguiseWander(this.target!, 250, 200, 100);
      this.next_refresh_frame = tick + Utils.random(3, 7);
    }
  }

  override enterTeam(): void {
    const { team } = this.commander_list;
    const place = team && this.getTeamPosition(team, this.RANDOM_POS_X, this.RANDOM_POS_Y);
    if (place) this.smartMoveToPosition(place);
  }
}
