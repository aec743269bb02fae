// Items dropped in this run. Loot flies here and is counted on arrival.
import { BaseModule } from '../../core/BaseModule';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { Prefab } from '../../engine/bundles';
import type { Need } from '../../engine/component';
import type { Point } from '../../engine/node';
import { DropItemIcon } from './DropItemIcon';
import { fitRow } from './fitRow';

const GAP = 10;
const MAX_WIDTH = 244;
/** Distance from the end of the row to the centre of the next item. */
const NEXT = 40;

export class DropItemList extends BaseModule {
  itemPrefab!: Need<Prefab>;
  private readonly itemList = new Map<string, DropItemIcon>();

  override onLoad(): void {
    this.on('DROP_ITEM_UPDATE_QUANTITY', (item) => {
      const icon = this.iconOf(item);
      if (icon) icon.onQuantityChanged(item);
      else this.addItem(item);
    });
  }

  /** Screen position where an item lands: its slot, or the end of the row. */
  getItemPosition(item: ItemRecord): Point {
    const slot = this.iconOf(item)?.node;
    return slot ? slot.toScreen() : this.node.toScreen({ x: this.node.width + NEXT, y: 0 });
  }

  addItem(item: ItemRecord): void {
    const icon = this.node.attach(this.itemPrefab()).need(DropItemIcon);
    icon.init(item);
    this.itemList.set(this.tidOf(item), icon);
    fitRow(this.node, GAP, MAX_WIDTH);
  }

  private iconOf(item: ItemRecord): DropItemIcon | undefined {
    return this.itemList.get(this.tidOf(item));
  }

  private tidOf({ id, params }: ItemRecord): string {
    return Utils.getRootModel('ItemMgr')!.getItemTid(id, params);
  }
}
