// The tree of life, which grows with the village: it tells what it waits for.
import { parseNames } from '../../data/cells';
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
    const parts = parseNames(this.lgUnit.getLevelConfig()[this.levelIndex]?.upgradeCondition);
    const { conditionLayout: layout } = this;
    // As many as before stay: a finger may lie on one.
    if (layout.children.length !== parts.length) {
      layout.destroyChildren();
      layout.attachAll(parts.map(() => this.conditionItem(parts.length)));
    }
    for (const [i, part] of parts.entries()) layout.children[i]!.need(ConditionItem).init(part);
  }
}
