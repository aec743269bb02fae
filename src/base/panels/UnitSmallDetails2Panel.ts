// Panel of the tree of life; also shows the conditions for the next level.
import { parseNames } from '../../data/cells';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { ConditionItem } from './ConditionItem';
import { UnitUpgradePanel } from './UnitUpgradePanel';

export class UnitSmallDetails2Panel extends UnitUpgradePanel {
  conditionLayout!: Need<Node>;
  /** Creates one of `count` items, which share the width. */
  conditionItem!: Need<(count: number) => Node>;

  override updatePanel(): void {
    super.updatePanel();
    const parts = parseNames(this.lgUnit.getLevelConfig()[this.levelIndex]?.upgradeCondition);
    const { conditionLayout: layout } = this;
    // Kept if their number is unchanged, because one may be pressed right now.
    if (layout.children.length !== parts.length) {
      layout.destroyChildren();
      layout.attachAll(parts.map(() => this.conditionItem(parts.length)));
    }
    for (const [i, part] of parts.entries()) layout.children[i]!.need(ConditionItem).init(part);
  }
}
