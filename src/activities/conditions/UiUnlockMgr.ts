// Unlocks features by the unlock table: at game start, when the player comes home, and after the event named in the
// table. Saves nothing; each manager saves its own lock.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { DataModule } from '../../data/DataModule';
import type { UiUnlockRow } from '../../tables/activities/UiUnlockConfig';

const MANAGERS = {
  adventure: 'AdventureMgr',
  growAim: 'GrowAimMgr',
  manualCollection: 'ManualCollectionMgr',
  shop: 'ShopMgr',
  treasureBox: 'TreasureBoxMgr',
};

export class UiUnlockMgr extends DataModule {
  override moduleEncodeKey = 71;

  override onLoad(): void {
    super.onLoad();
    this.on('PLAYER_DATA_LOADED', this.openParts);
    this.on('MAIN_SCENE_READY', this.openParts);
  }

  getConfigById(tag: string): UiUnlockRow | undefined {
    return this.ConfigMgr.getUiUnlockConfigById(tag);
  }

  /** Features missing in the table are open. */
  checkUnlock(tag: string): boolean {
    const row = this.getConfigById(tag);
    return !row || Utils.getRootModel('GameConditionMgr')?.checkConditions(row.unlockCondition) === 1;
  }

  getLockTip(tag: string): string {
    return this.getConfigById(tag)?.lockTip || '暂未解锁！';
  }

  /** Event after which a locked feature is checked again. */
  getLockOnEvent(tag: string): string | undefined {
    return this.getConfigById(tag)?.lockOnEvent;
  }

  private openParts(): void {
    for (const [tag, name] of Object.entries(MANAGERS)) {
      const manager = this.DataMgr.getModule(name);
      if (!manager || manager.isUnlock()) continue;
      if (this.checkUnlock(tag)) {
        if (tag === 'manualCollection') this.emit('MANUAL_COLLECTION_BTN_UNLOCK');
        else this.emit('UI_MODULE_UNLOCK', tag);
        manager.unlock();
      } else {
        const event = this.getLockOnEvent(tag);
        if (event) GlobalEvent.onText(event, this.openParts, this);
      }
    }
  }
}
