// The tree of life has grown: a feast, and the kinds of buildings that can be had from now on.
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
  /** Makes a cell. */
  prefabNode!: Need<() => Node>;

  /** With the row of its table: the new level less 1. */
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
