// Placeholder for sides that characters could join. At present, their side is their `group`.
import { BaseModule } from '../../../core/BaseModule';

export class CampMgr extends BaseModule {
  addRoleToCamp(): void {}

  removeRoleFromCamp(): void {}
}
