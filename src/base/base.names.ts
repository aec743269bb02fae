// Managers of the village, registered by class name.
import { type Instances, named } from '../engine/names';
import { MiningBuildMgr } from './model/MiningBuildMgr';
import { NewTechnologyMgr } from './model/NewTechnologyMgr';
import { NewUnitMgr } from './model/NewUnitMgr';
import { NewWorkShopBuildMgr } from './model/NewWorkShopBuildMgr';
import { UnitCollectMgr } from './model/UnitCollectMgr';

/**
 * Shorthand keys keep each registered name equal to its class name, which is what `getRootModel`
 * is given.
 */
export const classesOfBase = named({
  NewUnitMgr,
  UnitCollectMgr,
  NewTechnologyMgr,
  NewWorkShopBuildMgr,
  MiningBuildMgr,
});

/**
 * Merges these classes into the shared interface, so lookups by name get their types.
 */
declare module '../engine/names' {
  interface Classes extends Instances<typeof classesOfBase> {}
}
