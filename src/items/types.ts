// Types shared by the modules that use items and those that store them.
import type { ItemRecord } from '../core/helpers/lists';
import type { CharacterProperties } from '../data/ConfigMgr';
import type { Node } from '../engine/node';

/** Result of an action that has a cost or can be refused. */
export interface Callbacks<Result = void> {
  success?: ((result: Result) => void) | undefined;
  /** `reason`: message for the player. */
  fail?: ((reason: string) => void) | undefined;
  /** Receives the missing item, if there is a source for it. */
  failGoto?: ((item: ItemRecord) => void) | undefined;
}

/** Source of an item. */
export interface ItemAccess {
  text: string;
  /** Target of its button; undefined if it has none. */
  link?: string | undefined;
}

/** Pooled icon of an item. Return it with `removeSelf`. */
export interface ItemIcon {
  node: Node;
  removeSelf(): void;
}

/** Properties of a hero, including her level and equipment. */
export interface HeroProperties extends CharacterProperties {
  ultSkill: string;
  level: number;
  /** Id of the worn piece. */
  weapon: string | undefined;
}

export interface WornEquipment {
  /** Id in the equipment table. */
  id: string;
  level: number;
}
