// Row of item icons in a panel. The panel must call `clear` when it closes.
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { ItemIcon } from '../../items/types';
import { UiMgr } from '../UiMgr';

export class ItemRow extends Component {
  /** Panel that contains the row. Pressing an icon opens its details one layer above. */
  panel!: Need<Node>;
  icons: ItemIcon[] = [];

  show(items: readonly ItemRecord[]): void {
    this.clear();
    for (const item of items) {
      const icon = Utils.getRootModel('ItemMgr')!.generateItemIcon(item, ({ id, params }) => {
        UiMgr.openPanel('ItemInfoPanel', { iconData: { id, params }, zIndex: this.panel.zIndex + 1 });
      });
      if (!icon) continue;
      this.node.attach(icon.node);
      this.icons.push(icon);
    }
  }

  clear(): void {
    for (const icon of this.icons.splice(0)) icon.removeSelf();
  }
}
