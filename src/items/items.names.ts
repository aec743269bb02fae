// Managers of items, heroes and equipment, registered by class name.
import { type Instances, named } from '../engine/names';
import { Economic } from './Economic';
import { Energy } from './Energy';
import { EquipmentGemMgr } from './equipment/EquipmentGemMgr';
import { EquipmentMgr } from './equipment/EquipmentMgr';
import { HeroMgr } from './hero/HeroMgr';
import { ULTSkillMgr } from './hero/ULTSkillMgr';
import { ItemMgr } from './ItemMgr';
import { ItemSynthesisMgr } from './synthesis/ItemSynthesisMgr';
import { WarehouseMgr } from './WarehouseMgr';

/**
 * Gathers the manager classes under their own names and adds their types to the engine's list of
 * classes. Both come from this one object, so a class added here is covered by the type as well.
 */
export const classesOfItems = named({
  ItemMgr,
  Economic,
  Energy,
  WarehouseMgr,
  HeroMgr,
  ULTSkillMgr,
  EquipmentMgr,
  EquipmentGemMgr,
  ItemSynthesisMgr,
});

/**
 * Extends the interface for the type checker only; nothing here runs.
 */
declare module '../engine/names' {
  interface Classes extends Instances<typeof classesOfItems> {}
}
