// Spawns dropped items, and tells them where on the screen to fly.
import { director } from '../../engine/director';
import { playEffect } from '../../ui/playEffect';
import type { DropItemList } from '../hud/DropItemList';
import { SpawnMgr } from '../pools/SpawnMgr';
import type { DropRecord } from '../types';
import type { DropItem } from './DropItem';

export class DropItemMgr extends SpawnMgr<DropRecord, DropRecord, DropItem> {
  protected override readonly kind = 'magicUnit';
  protected override readonly typeName = 'DropItem';
  dropItemList: DropItemList | undefined;
  /** Frame of the last sound: ten items from one chest play it once. */
  private heardIn = -1;

  override onLoad(): void {
    this.on('NEW_DROP_ITEM', this.spawn);
    this.on('DROP_ITEM_OVER', this.giveBack);
  }

  protected override rowOf(record: DropRecord): DropRecord {
    return record;
  }

  protected override onSpawned(item: DropItem): void {
    item.findAim = (record) => this.dropItemList?.getItemPosition(record);
    if (this.heardIn === director.frames) return;
    this.heardIn = director.frames;
    playEffect(item.sound);
  }
}
