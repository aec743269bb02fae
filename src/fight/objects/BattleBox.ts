// Chest at the end of a room. The last hit opens it, and its loot drops.
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { getDropOffsetList } from '../loot/dropOffsets';
import type { SpawnRecord } from '../types';
import { Breakable } from './Breakable';

export class BattleBox extends Breakable {
  boxId = '';

  override init(record: SpawnRecord): void {
    this.boxId = record.boxId ?? '';
    super.init(record);
  }

  protected override onHpOver(): void {
    super.onHpOver();
    this.openBox();
  }

  /** The loot belongs to the player at once, wherever it still lies. */
  private openBox(): void {
    if (!this.boxId) return;
    const items = Utils.getRootModel('BattleBoxMgr')?.openBattleBox(this.boxId) ?? [];
    Utils.getRootModel('ItemDropMgr')?.addDropItems(items);
    this.dropItems(items);
  }

  private dropItems(items: readonly ItemRecord[]): void {
    const { x, y } = this.node;
    const offsets = getDropOffsetList(items.length);
    for (const [i, itemData] of items.entries()) {
      this.emit('NEW_DROP_ITEM', { prefab: 'DropItem', itemData, position: { x, y }, dropOffset: offsets[i]! });
    }
  }

  protected override onOver(): void {
    this.removeSelf();
    this.emit('BATTLE_BOX_OPENED', this);
  }
}
