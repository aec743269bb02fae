// What other folders may ask of the managers here, which they find by name: `Utils.getRootModel('ItemMgr')`.
import type { EquipmentBoxType, IconType } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import type { CharacterProperties } from '../data/ConfigMgr';
import type { Node } from '../engine/node';
import type { ItemRow } from '../tables/items/ItemConfig';

/** How something that costs, or may be refused, has ended. */
export interface Callbacks<Result = void> {
  success?: ((result: Result) => void) | undefined;
  /** With the words for the player. */
  fail?: ((reason: string) => void) | undefined;
  /** With what is short, if there is a place to get it. */
  failGoto?: ((item: ItemRecord) => void) | undefined;
}

/** An item's tile, which belongs to whoever asked for it until it is given back. */
export interface ItemIcon {
  node: Node;
  removeSelf(): void;
}

/** `ItemMgr`: grants, counts, spends and describes everything. */
export interface Items {
  /** These two return what the player really got: a pack's contents, the new pieces of equipment. */
  addItem(id: string, quantity: number, params?: string, obtainWay?: string): ItemRecord[];
  addItems(items: readonly ItemRecord[] | undefined, obtainWay?: string): ItemRecord[];
  canDeductItem(item: ItemRecord, callbacks?: Callbacks): boolean;
  canDeductItems(items: readonly ItemRecord[] | undefined, callbacks?: Callbacks): boolean;
  deductItem(id: string, quantity: number, params?: string, consumeWay?: string): boolean;
  /** All of them or none. */
  deductItems(items: readonly ItemRecord[] | undefined, callbacks?: Callbacks, consumeWay?: string): boolean;

  /** How many the player owns. */
  getItemQuantity(id: string, params?: string): number;
  getItemName(id: string, params?: string): string;
  getItemDesc(id: string, quantity?: number, params?: string): string;
  getItemIcon(id: string, params?: string): string | undefined;
  getItemIconBg(id: string, params?: string): string | undefined;
  getItemQuality(id: string, params?: string): string;
  getItemType(id: string): string | undefined;
  getItemTag(id: string): string | undefined;
  getItemConfig(id: string): ItemRow | undefined;
  getItemSortWeight(id: string, params?: string): number;
  /** Names the kind of thing; two pieces of the same sword share it. */
  getItemTid(id: string, params?: string): string;
  /** Tells two such pieces apart. */
  getItemUid(id: string, params?: string): string;
  isSameItem(a: ItemRecord, b: ItemRecord): boolean;
  /** With every pack replaced by what it rolls. */
  getFinalItemList(items: readonly ItemRecord[] | undefined): ItemRecord[];
  generateItemIcon(
    item: ItemRecord,
    pressed?: (item: ItemRecord) => void,
    type?: IconType,
    options?: object,
  ): ItemIcon | undefined;
}

/** `Economic`: coins and gems. Costs go through `Items`. */
export interface Wallet {
  /** Only then does a new village bring its first coins and gems. */
  readonly isUntouched: boolean;
  getResource(id: string): number;
}

/** `Energy`. */
export interface Stamina {
  energy: number;
  readonly max_energy: number;
  /** 0: there is too little, and nothing is taken. */
  decreaseEnergy(cost: number): 0 | 1;
  canExchangeEnergy(kind: 'gem' | 'video'): boolean;
}

/** A hero's character with her own level and with what she wears. */
export interface HeroProperties extends CharacterProperties {
  ultSkill: string;
  level: number;
  /** The piece in her hand. */
  weapon: string | undefined;
}

/** `HeroMgr`. */
export interface Heroes {
  readonly curr_hero: string;
  getHeroLevel(hero: string): number;
  getHeroProperties(hero: string): HeroProperties;
  getHeroEquipmentInfo(hero: string, box: EquipmentBoxType): WornEquipment | null;
  getCurrHeroWeapon(): WornEquipment | null;
  /** 1 when the current hero wears something there. */
  getEquipEquipment(box: string): number;
  getUnEquipEquipment(box: string): number;
}

export interface WornEquipment {
  /** Its row in the equipment table. */
  id: string;
  level: number;
}

/** `EquipmentMgr`. */
export interface Equipment {
  getEquipmentConfigId(piece: string): string | undefined;
  getEquipmentLevel(piece: string): number;
  getPropertyByEquipmentId(id: string, level: number): { properties: Record<string, number>; buffList: string[] };
  /** The same in words, a line for each property and each buff. */
  getPropertyDataByEquipmentId(id: string, level: number): string;
  /** How many pieces of a type and a kind are owned; "*" stands for any kind. */
  getHasEquip(type: string, id: string): number;
}
