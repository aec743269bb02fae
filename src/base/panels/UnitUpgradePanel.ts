// Base class of panels that upgrade a building.
import { UnitState } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { TextButton } from '../../ui/kit';
import { UnitWorkPanel } from './UnitWorkPanel';

/**
 * Shows a building's level with the cost of the next one, and starts the upgrade. A successful
 * start refreshes the panel, and the parent class then swaps the idle view for the countdown if
 * the building is in the upgrade state. At the highest level the upgrade part gives way to the
 * maximum-level part.
 */
export abstract class UnitUpgradePanel extends UnitWorkPanel {
  level!: Need<Label>;
  upgradeNode!: Need<Node>;
  maxLevelNode!: Need<Node>;
  btnUpgrade!: Need<TextButton>;
  protected readonly workState = UnitState.upgrade;

  protected get levelIndex(): number {
    return Math.max(this.lgUnit.getLevel() - 1, 0);
  }

  protected getCosts(): readonly ItemRecord[] {
    return this.lgUnit.getNeedItemList(this.lgUnit.getLevelConfig(), this.levelIndex, 'upgradeUseResource');
  }

  override updatePanel(): void {
    super.updatePanel();
    const { lgUnit } = this;
    const isHighest = lgUnit.getLevel() >= lgUnit.getMaxLevel();
    this.level.text = `等级 ${lgUnit.getLevel()}`;
    this.upgradeNode.active = !isHighest;
    this.maxLevelNode.active = isHighest;
    this.btnUpgrade.disabled = !lgUnit.canUpgrade();
  }

  onClickUpgrade(): void {
    this.lgUnit.upgrade({
      success: () => this.updatePanel(),
      fail: (reason) => Utils.showTip(reason),
      failGoto: this.failGoto,
    });
  }

  /**
   * The parent sets `endTime` to 0 before this call, so the countdown no longer closes the panel:
   * it stays open and shows the new level.
   */
  protected onSpedUp(): void {
    this.updatePanel();
  }
}
