// The managers of other folders that the interface asks for something. They may be missing, as in a test of one part.
import type { ExtraRewards } from '../activities/types';
import type { IconType } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import { Utils } from '../core/Utils';
import { attempt } from '../engine/log';
import type { Node } from '../engine/node';
import { equipmentOfTables, itemsOfTables } from './itemsOfTables';

/** An item's tile, which belongs to whoever asked for it until it is given back. */
export interface ItemIcon {
  node: Node;
  removeSelf(): void;
}

export interface ItemMgr {
  getItemType(id: string): string | undefined;
  getItemName(id: string, params?: string): string;
  getItemDesc(id: string, quantity?: number, params?: string): string;
  /** Path of its picture below `icon/` in the bundle "ui". */
  getItemIcon(id: string, params?: string): string | undefined;
  /** Of a frame round the picture, which few items have. */
  getItemIconBg(id: string, params?: string): string | undefined;
  getItemQuality(id: string, params?: string): string;
  getItemQuantity(id: string, params?: string): number;
  canDeductItem(item: ItemRecord): boolean;
  generateItemIcon(
    item: ItemRecord,
    pressed?: (item: ItemRecord) => void,
    type?: IconType,
    options?: object,
  ): ItemIcon | undefined;
}

export interface EquipmentMgr {
  /** Which kind of equipment a piece of the player's is. */
  getEquipmentConfigId(pieceId: string): string | undefined;
  /** A line for each property and each buff of that kind at a level. */
  getPropertyDataByEquipmentId(id: string, level: number): string;
}

export const audioMgr = () => Utils.getRootModel('AudioMgr');
/** Until these managers are there, less stands in for them: what the tables tell, without the player's own things. */
export const itemMgr = () => Utils.findManager<ItemMgr>('ItemMgr') ?? itemsOfTables;
export const equipmentMgr = () => Utils.findManager<EquipmentMgr>('EquipmentMgr') ?? equipmentOfTables;
export const extraRewardMgr = () => Utils.findManager<ExtraRewards>('ExtraRewardMgr');

/** Through the audio manager, which knows the player's switches. A sound that fails stops nothing else. */
export function playEffect(key: string): void {
  if (key) attempt(() => audioMgr()?.playEffect(key));
}
