// Base class of item handlers, one per item type, on the node of `ItemMgr`. Each talks to the module that stores its
// items. `ItemMgr` fills in missing parameters first.
import { BaseModule } from '../core/BaseModule';
import type { IconType, ItemType } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import { Utils } from '../core/Utils';
import type { ItemRow } from '../tables/items/ItemConfig';
import { ItemMgr } from './ItemMgr';
import type { ItemIcon } from './types';

export abstract class GameItem extends BaseModule {
  abstract readonly type: ItemType;
  /** True if spending can't be undone. Before spending several items, all of them must be checked. */
  readonly isLostWhenSpent: boolean = false;

  override onLoad(): void {
    this.node.need(ItemMgr).addItemClass(this.type, this);
  }

  canAdd(_id: string, quantity: number, _params?: string): boolean {
    return quantity !== 0;
  }

  /** Returns what the player actually got. */
  onAdd(id: string, quantity: number, params?: string, _obtainWay?: string): ItemRecord[] {
    return [{ id, quantity, params }];
  }

  getFinalItem(id: string, quantity: number, params?: string): ItemRecord[] {
    return [{ id, quantity, params }];
  }

  getQuantity(_id: string, _params?: string): number {
    return 0;
  }

  getIcon(id: string, _params?: string): string | undefined {
    return this.row(id)?.icon;
  }

  getIconBg(id: string, _params?: string): string | undefined {
    return this.row(id)?.iconBg;
  }

  getQuality(id: string, _params?: string): string | undefined {
    return this.row(id)?.quality;
  }

  getName(id: string, _params?: string): string | undefined {
    return this.row(id)?.name;
  }

  /** Type id: the same for all items of a kind. */
  getTid(id: string, params?: string): string {
    return params ? `${id}|${params}` : id;
  }

  /** Unique id: different for two items of a kind. */
  getUid(id: string, params?: string): string {
    return params ? `${id}|${params}` : id;
  }

  getDesc(id: string, quantity?: number, params?: string): string {
    const name = this.getName(id, params) ?? '';
    return this.row(id)?.desc || (quantity ? `${name} * ${quantity}` : name);
  }

  generateIcon(
    id: string,
    quantity: number,
    type: IconType,
    params?: string,
    pressedCallback?: (item: ItemRecord) => void,
    options?: object,
  ): ItemIcon | undefined {
    return Utils.getRootModel('IconHelper')?.getIcon(type, { id, quantity, params, pressedCallback }, options);
  }

  getSortWeight(id: string, _params?: string): number {
    return this.row(id)?.weight ?? 0;
  }

  canDeduct(_id: string, _quantity: number, _params?: string): boolean {
    return true;
  }

  onDeduct(_id: string, _quantity: number, _params?: string, _consumeWay?: string): boolean {
    return true;
  }

  /** Undoes `onDeduct`, which takes nothing here. */
  onGiveBack(_id: string, _quantity: number, _params?: string): void {}

  protected row(id: string): ItemRow | undefined {
    return Utils.getRootModel('ConfigMgr')?.getItemConfig(id);
  }
}
