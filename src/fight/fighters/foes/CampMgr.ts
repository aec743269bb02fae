// The place where characters would join a side of their own choice. So far a character's `group` says all there is.
import { BaseModule } from '../../../core/BaseModule';

export class CampMgr extends BaseModule {
  addRoleToCamp(): void {}

  removeRoleFromCamp(): void {}
}
