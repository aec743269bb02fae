// The managers of other folders that the interface asks for something. They may be missing, as in a test of one part.
import type { ItemRecord } from '../core/helpers/lists';
import { Utils } from '../core/Utils';
import { director } from '../engine/director';
import type { Node } from '../engine/node';

/** An item's tile, which belongs to whoever asked for it until it is given back. */
export interface ItemIcon {
  node: Node;
  removeSelf(): void;
}

interface ItemMgr {
  getItemName(id: string, params?: string): string;
  /** Path of its picture below `icon/` in the bundle "ui". */
  getItemIcon(id: string, params?: string): string | undefined;
  getItemIconBg(id: string, params?: string): string | undefined;
  getItemQuantity(id: string, params?: string): number;
  canDeductItem(item: ItemRecord): boolean;
  generateItemIcon(item: ItemRecord, pressed?: (item: ItemRecord) => void): ItemIcon | undefined;
}

function manager<M>(name: string): M | undefined {
  return director.root.find(name)?.get(name) as M | undefined;
}

export const audioMgr = () => Utils.getRootModel('AudioMgr');
export const itemMgr = () => manager<ItemMgr>('ItemMgr');

/** Through the audio manager, which knows the player's switches. */
export function playEffect(key: string): void {
  if (key) audioMgr()?.playEffect(key);
}
