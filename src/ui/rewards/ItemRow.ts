// Tiles of items side by side in a panel, which gives them back when it closes.
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { ItemIcon } from '../../items/types';
import { UiMgr } from '../UiMgr';

export class ItemRow extends Component {
  /** Pressing a tile tells what the item is, one layer above this panel. */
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
