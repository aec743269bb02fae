// Panel of a hut: income now and at the next level, and the upgrade.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { backOut, stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import { UnitUpgradePanel } from './UnitUpgradePanel';

/**
 * Adds the collecting time and the amounts per collection to the upgrade panel, and makes the
 * level tag pulse when this building rises a level. The amounts are redrawn with the rest in
 * updatePanel, while the pulse has its own event.
 */
export class UnitSmallDetailsPanel extends UnitUpgradePanel {
  collotTimeLabel!: Need<Label>;
  collotNumLabel!: Need<Label>;
  arrNode!: Need<Node>;
  nextNum!: Need<Label>;
  levelTag!: Need<Node>;

  override onOpened(): void {
    super.onOpened();
    GlobalEvent.on('UPDATE_BUILD_LEVEL', this.onLevelUp, this);
  }

  override updatePanel(): void {
    super.updatePanel();
    const collecting = Utils.getRootModel('UnitCollectMgr')!;
    const { lgUnit } = this;
    const getAmount = (level: number) =>
      String(collecting.getCollectVelocity(lgUnit.getIndex(), true, level)[0]?.quantity ?? 0);
    const level = lgUnit.getLevel();
    this.collotTimeLabel.text = `${Math.floor(lgUnit.getCollectTotalTime())}秒`;
    this.collotNumLabel.text = getAmount(level);
    // At level 4 of 5, the arrow and the amount for level 5 show; at level 5, both are hidden.
    const hasNext = level < lgUnit.getMaxLevel();
    this.arrNode.active = hasNext;
    this.nextNum.node.active = hasNext;
    if (hasNext) this.nextNum.text = getAmount(level + 1);
  }

  onLevelUp(index: string): void {
    // The event carries the index of whichever building rose, so others are ignored.
    if (index !== this.lgUnit.getIndex()) return;
    stopTweens(this.levelTag);
    tween(this.levelTag).to(0.12, { scale: 1.3 }).to(0.18, { scale: 1 }, backOut).start();
  }
}
