// Pooled item icons in a panel, returned when replaced or when the panel closes. By default, a tap shows item details.
import { IconType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { Node } from '../../engine/node';
import type { ItemIcon } from '../../items/types';
import { openAbove } from '../../ui/openAbove';

interface Options {
  scale?: number;
  type?: IconType;
  press?: (item: ItemRecord) => void;
}

export class Tiles {
  private icons: ItemIcon[] = [];
  private shown = '';

  /** Returns the nodes of the new icons. */
  add(parent: Node, items: readonly ItemRecord[], options: Options = {}): Node[] {
    const { scale = 1, type = IconType.COMMON_ITEM, press } = options;
    const tell = ({ id, params }: ItemRecord) => openAbove(parent, 'ItemInfoPanel', { iconData: { id, params } });
    return items.flatMap((item) => {
      const icon = Utils.getRootModel('ItemMgr')!.generateItemIcon(item, press ?? tell, type);
      if (!icon) return [];
      // Icons are pooled and keep their last position.
      Object.assign(icon.node, { scale, x: 0, y: 0 });
      parent.attach(icon.node);
      this.icons.push(icon);
      return icon.node;
    });
  }

  /** Replaces all icons. If the items are unchanged, the icons stay, because one may be pressed right now. */
  show(parent: Node, items: readonly ItemRecord[], options?: Options): void {
    const wanted = JSON.stringify(items);
    if (wanted === this.shown) return;
    this.clear();
    this.add(parent, items, options);
    this.shown = wanted;
  }

  clear(): void {
    this.shown = '';
    for (const icon of this.icons.splice(0)) icon.removeSelf();
  }
}
