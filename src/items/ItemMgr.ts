// Every grant, spend, count, name and icon of an item goes through here. It owns nothing: the handler of the item's type
// knows who keeps it. The handlers hang on the same node, after it.
import { BaseModule } from '../core/BaseModule';
import type { ItemType } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import { Utils } from '../core/Utils';
import { director } from '../engine/director';
import type { ItemRow } from '../tables/items/ItemConfig';
import type { GameItem } from './GameItem';

export class ItemMgr extends BaseModule {
  private readonly handlers = new Map<string, GameItem>();

  override onLoad(): void {
    director.persist(this.node);
  }

  addItemClass(type: ItemType, handler: GameItem): void {
    this.handlers.set(type, handler);
  }

  getItemClass(id: string): GameItem | undefined {
    return this.handlers.get(this.getItemType(id) ?? '');
  }

  getItemConfig(id: string): ItemRow | undefined {
    return Utils.getRootModel('ConfigMgr')?.getItemConfig(id);
  }

  getItemType(id: string): string | undefined {
    return this.getItemConfig(id)?.type;
  }

  getItemTag(id: string): string | undefined {
    return this.getItemConfig(id)?.tag;
  }

  getItemParams(id: string): string | undefined {
    return this.getItemConfig(id)?.params;
  }

  getItemGivenAccess(id: string): boolean {
    return Boolean(this.getItemConfig(id)?.giveAccess);
  }

  /** An item without parameters has those of its row. */
  parseParams(id: string, params?: string): string | undefined {
    return params || this.getItemParams(id);
  }

  isSameItem(a: ItemRecord, b: ItemRecord): boolean {
    return a.id === b.id && (this.parseParams(a.id, a.params) || '') === (this.parseParams(b.id, b.params) || '');
  }
}
