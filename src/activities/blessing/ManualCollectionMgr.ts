// Blessings: each prayer to the tree of life draws from a pool that refills with time, and some of them pay coins.
import { Define } from '../../core/Define';
import { ItemId, UnitClass } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { DataModule } from '../../data/DataModule';
import type { ManualCollectionRow } from '../../tables/activities/ManualCollectionConfig';

export interface Blessing {
  state: 'success' | 'failed';
  /** 1 for a critical blessing, which pays more. */
  isCrit: 0 | 1;
  reward?: ItemRecord[];
}

/** The only row of the table; technologies of the tree of life raise the reward instead. */
const LEVEL = 1;

export class ManualCollectionMgr extends DataModule<{ consumeTotalCount: number }> {
  override moduleEncodeKey = 97;
  override initLock = true;
  /** Progress to the next reward, in pool units. Not saved. */
  private collectionCount = 0;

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

  /** Versions before 3 counted blessings differently, so their data is reset. */
  override onModuleVersionChanged(saved: number, current: number): void {
    if (saved >= current) return;
    this.initData();
    this.save();
  }

  getCollectionConfigByLevel(level: number): ManualCollectionRow {
    return this.ConfigMgr.getManualCollectionConfig(level)!;
  }

  /** Units taken from the pool and not yet refilled. */
  getConsumeTotalCount(): number {
    return this.getIntData('consumeTotalCount');
  }

  getCurrCollectionCount(): number {
    return this.collectionCount;
  }

  private getPower(key: string): number | undefined {
    return Utils.getRootModel('NewTechnologyMgr')?.checkTechnologyPower(UnitClass.MAIN, key);
  }

  onPressedCollectionBtn(): Blessing {
    const row = this.getCollectionConfigByLevel(LEVEL);
    const drawn = this.getConsumeTotalCount() + row.consumeCount;
    if (drawn > row.TotalCount) {
      Utils.showTip('消耗不足！');
      return { state: 'failed', isCrit: 0 };
    }
    this.setIntData('consumeTotalCount', drawn, true);
    this.collectionCount += row.consumeCount;
    if (this.collectionCount < row.collectionTotalCount) return { state: 'success', isCrit: 0 };
    this.collectionCount = 0;
    const coins = this.getPower('addHandCollectNum');
    const isCrit = coins && Utils.random(100) < (this.getPower('addHandCrit') ?? 0) ? 1 : 0;
    const quantity = isCrit ? (coins! * (this.getPower('addHandCritDamage') ?? 200)) / 100 : coins;
    const reward = this.ConfigMgr.getRewardListFromConfig(row).map((item) =>
      quantity && item.id === ItemId.COIN ? { ...item, quantity } : item,
    );
    const obtainWay = Define.ITEM_OBTAIN_WAY.MANUAL_COLLECTION_REWARD;
    const granted = Utils.getRootModel('ItemMgr')?.addItems(reward, obtainWay) ?? [];
    this.emit('BLESS_SUCCESS');
    return { state: 'success', isCrit, reward: granted };
  }

  /** Refills the pool by one tick. Returns false if it is full. */
  recoveryTotalProgress(): boolean {
    const drawn = this.getConsumeTotalCount();
    if (drawn <= 0) return false;
    const { recoverCount } = this.getCollectionConfigByLevel(LEVEL);
    const filled = Math.floor(recoverCount * (1 + (this.getPower('addHandCollectRecive') ?? 0) / 100));
    this.setIntData('consumeTotalCount', Math.max(0, drawn - filled), true);
    return true;
  }
}
