// The place where a whole side of the fight would get a buff. No rule does that yet.
import { BaseModule } from '../../../core/BaseModule';

export class EnemyBuffMgr extends BaseModule {
  addTeamBuff(): void {}

  removeTeamBuff(): void {}
}
