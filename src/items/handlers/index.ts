// Handlers of all item types that can be granted. They go on the node of `ItemMgr`, after it.
import type { GameItem } from '../GameItem';
import { BattleBuffItem } from './BattleBuffItem';
import { EconomicItem } from './EconomicItem';
import { EnergyItem } from './EnergyItem';
import { EquipmentItem } from './EquipmentItem';
import { EventItem } from './EventItem';
import { ExchangeCoinItem } from './ExchangeCoinItem';
import { ExpItem } from './ExpItem';
import { FomulaItem } from './FomulaItem';
import { OwnedEquipmentItem } from './OwnedEquipmentItem';
import { PopulItem } from './PopulItem';
import { RandomItem } from './RandomItem';
import { RewardMaterialItem } from './RewardMaterialItem';
import { SkillItem } from './SkillItem';
import { ULTSkillItem } from './ULTSkillItem';
import { UnknownItem } from './UnknownItem';
import { WarehouseItem } from './WarehouseItem';

/**
 * Holds classes, not instances, and each must have a constructor without arguments. The order
 * after `ItemMgr` is set by whoever spreads the list, as in `[ItemMgr, ...itemHandlers]`. Handlers
 * such as `RandomItem` need `ItemMgr` on their own node. `OwnedEquipmentItem` is listed beside its
 * base class `EquipmentItem` because it has an item type of its own.
 */
export const itemHandlers: readonly (new () => GameItem)[] = [
  EconomicItem,
  BattleBuffItem,
  EquipmentItem,
  ExpItem,
  ExchangeCoinItem,
  RewardMaterialItem,
  EnergyItem,
  RandomItem,
  EventItem,
  SkillItem,
  PopulItem,
  ULTSkillItem,
  WarehouseItem,
  OwnedEquipmentItem,
  FomulaItem,
  UnknownItem,
];
