// The few managers of other folders that saved data asks for something. They may be missing, as in a test of one part.
import type { ItemRecord } from '../core/helpers/lists';
import { director } from '../engine/director';

interface ItemGiver {
  /** Returns what the player really got. */
  addItems(items: readonly ItemRecord[], obtainWay?: string): ItemRecord[];
}

export function addItems(items: readonly ItemRecord[], obtainWay?: string): ItemRecord[] {
  const manager = director.root.find('ItemMgr')?.get('ItemMgr') as unknown as ItemGiver | undefined;
  return manager?.addItems(items, obtainWay) ?? [];
}

/** The highest main stage that the player may enter. */
export function currentStage(): number {
  const manager = director.root.find('AdventureMgr')?.get('AdventureMgr') as unknown as
    | { curr_stage: number }
    | undefined;
  return manager?.curr_stage ?? 1;
}
