// Panel for repairing an old building.
import type { ItemRecord } from '../../core/helpers/lists';
import { UnitPanel } from './UnitPanel';

/**
 * Takes the repair cost from index level minus 1, at least 0, and closes only in the success
 * callback, once the repair has been accepted.
 */
export class UnitSmallRepairPanel extends UnitPanel {
  protected getCosts(): readonly ItemRecord[] {
    const { lgUnit } = this;
    return lgUnit.getNeedItemList(lgUnit.getLevelConfig(), Math.max(lgUnit.getLevel() - 1, 0), 'repairUseResource');
  }

  onClickUpgrade(): void {
    this.lgUnit.repair({ success: () => this.closePanel(), failGoto: this.failGoto });
  }
}
