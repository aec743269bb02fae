// Blessings: each tap draws from a pool that fills up again while the player rests.
import { DataModule } from '../../data/DataModule';

export class ManualCollectionMgr extends DataModule<{ consumeTotalCount: number }> {
  override moduleEncodeKey = 97;
  override initLock = true;

  override getModuleVersion(): number {
    return 3;
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('consumeTotalCount');
  }

  override initData(): void {
    super.initData();
    this.initIntData('consumeTotalCount', 0);
  }

  /** Drawn from the pool and not yet filled up again. */
  getConsumeTotalCount(): number {
    return this.getIntData('consumeTotalCount');
  }
}
