// Celebrates a new level of the tree of life, and shows the buildings that it unlocks.
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import { parseNames } from '../../data/cells';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import { UiComponent } from '../../ui/UiComponent';
import type { UnitGrowth } from '../scene/view/UnitGrowth';
import { UpMainUnlockTipUnitItem } from './UpMainUnlockTipUnitItem';

export class UpMainUnlockTipPanel extends UiComponent {
  treeAnim!: Need<UnitGrowth>;
  descLabel!: Need<Label>;
  prefabParent!: Need<Node>;
  prefabNode!: Need<() => Node>;

  /** `level`: row of the unlock table, which is the new level minus 1. */
  override onInit({ level = 0 }: OpenParams & { level?: number }): void {
    const room = String(Utils.getRootModel('NewUnitMgr')!.getRoomIndex());
    const unlock = Utils.getRootModel('ConfigMgr')!.getMainSceneRoomUnlockTipConfig(room)?.[level];
    this.descLabel.text = unlock?.unlockDesc ?? '';
    this.initUnlockUnit(parseNames(unlock?.param));
    this.treeAnim.show(undefined, level + 1);
  }

  private initUnlockUnit(kinds: readonly string[]): void {
    for (const cell of [...this.prefabParent.children]) cell.destroy();
    for (const [i, kind] of kinds.entries()) {
      this.prefabParent.attach(this.prefabNode()).need(UpMainUnlockTipUnitItem).init(kind, i);
    }
    this.prefabParent.active = kinds.length > 0;
  }
}
