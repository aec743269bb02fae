// Placeholder for buffs of a whole side. Not used yet.
import { BaseModule } from '../../../core/BaseModule';

export class EnemyBuffMgr extends BaseModule {
  addTeamBuff(): void {}

  removeTeamBuff(): void {}
}
