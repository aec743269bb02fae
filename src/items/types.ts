// What those who ask for items, and those who keep them, hand to each other.
import type { ItemRecord } from '../core/helpers/lists';
import type { CharacterProperties } from '../data/ConfigMgr';
import type { Node } from '../engine/node';

/** How something that costs, or may be refused, has ended. */
export interface Callbacks<Result = void> {
  success?: ((result: Result) => void) | undefined;
  /** With the words for the player. */
  fail?: ((reason: string) => void) | undefined;
  /** With what is short, if there is a place to get it. */
  failGoto?: ((item: ItemRecord) => void) | undefined;
}

/** A place where more of an item is got. */
export interface ItemAccess {
  text: string;
  /** For the button that leads there; some places are only told of. */
  link?: string | undefined;
}

/** An item's tile, which belongs to whoever asked for it until it is given back. */
export interface ItemIcon {
  node: Node;
  removeSelf(): void;
}

/** A hero's character with her own level and with what she wears. */
export interface HeroProperties extends CharacterProperties {
  ultSkill: string;
  level: number;
  /** The piece in her hand. */
  weapon: string | undefined;
}

export interface WornEquipment {
  /** Its row in the equipment table. */
  id: string;
  level: number;
}
