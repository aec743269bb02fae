// The tree of life, which grows with the village: it tells what it waits for.
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { ConditionItem } from './ConditionItem';
import { UnitUpgradePanel } from './UnitUpgradePanel';

export class UnitSmallDetails2Panel extends UnitUpgradePanel {
  conditionLayout!: Need<Node>;
  /** Makes one of so many, which share the width. */
  conditionItem!: Need<(count: number) => Node>;

  override updatePanel(): void {
    super.updatePanel();
    for (const item of [...this.conditionLayout.children]) item.destroy();
    const condition = this.lgUnit.getLevelConfig()[this.levelIndex]?.upgradeCondition;
    const parts = condition?.split('|') ?? [];
    for (const part of parts) {
      this.conditionLayout.attach(this.conditionItem(parts.length)).need(ConditionItem).init(part);
    }
  }
}
