// The few managers of other folders that saved data asks for something. They may be missing, as in a test of one part.
import type { ItemRecord } from '../core/helpers/lists';
import { Utils } from '../core/Utils';

/** Returns what the player really got. */
export function addItems(items: readonly ItemRecord[], obtainWay?: string): ItemRecord[] {
  return Utils.getRootModel('ItemMgr')?.addItems(items, obtainWay) ?? [];
}

/** The highest main stage that the player may enter. */
export function currentStage(): number {
  return Utils.getRootModel('AdventureMgr')?.curr_stage ?? 1;
}
