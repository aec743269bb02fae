// Which parts of the game are open, by the table of unlocks. It saves nothing of its own.
import { DataModule } from '../../data/DataModule';
import type { UiUnlockRow } from '../../tables/activities/UiUnlockConfig';

export class UiUnlockMgr extends DataModule {
  override moduleEncodeKey = 71;

  getConfigById(tag: string): UiUnlockRow | undefined {
    return this.ConfigMgr.getUiUnlockConfigById(tag);
  }

  getLockTip(tag: string): string {
    return this.getConfigById(tag)?.lockTip || '暂未解锁！';
  }

  getLockOnEvent(tag: string): string | undefined {
    return this.getConfigById(tag)?.lockOnEvent;
  }
}
