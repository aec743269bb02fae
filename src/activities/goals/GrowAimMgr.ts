// Goals that lead the player through the game, one at a time: the last of the list is the current one.
import { Define } from '../../core/Define';
import type { EncryptArray } from '../../core/EncryptArray';
import { Utils } from '../../core/Utils';
import { NewDataModule } from '../../data/NewDataModule';
import { GrowAimData, type GrowAimRecord } from './GrowAimData';

export class GrowAimMgr extends NewDataModule<{ aim_list: GrowAimRecord[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.GrowAimMgr;
  override initLock = true;

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('aim_list', GrowAimData);
  }

  override initData(): void {
    super.initData();
    this.initDataByKey('aim_list', { id: Define.FIRST_DEFAULT_ID, progress: 0, reward_state: 0, is_tipped: 0 });
  }

  private get aims(): EncryptArray<GrowAimData> {
    return this.getDataObj('aim_list')!;
  }

  /** Oldest first. */
  getAllGrowAimList(): GrowAimRecord[] {
    return this.aims.getValue();
  }

  getCurrGrowAimDataObj(): GrowAimData | undefined {
    return this.aims.getLastItem();
  }

  getGrowAimDataObj(id: string): GrowAimData | undefined {
    return this.aims.getItemByFunc((aim) => aim.getDataValue('id') === id);
  }

  getGrowAimProgress(id: string): number {
    return this.getGrowAimDataObj(id)?.getDataValue('progress') ?? 0;
  }

  /** 0 for a goal that no table knows. */
  getGrowAimAimCount(id: string): number {
    return Utils.getRootModel('GameConditionMgr')?.getConditionsAimCount(this.ConfigMgr.getGrowAimConfig(id)?.aim) ?? 0;
  }

  /** 1 once it has come and is reached. */
  isGrowAimComplete(id: string): number {
    const aim = this.getGrowAimAimCount(id);
    return aim > 0 && this.getGrowAimProgress(id) >= aim ? 1 : 0;
  }

  getGrowAimRewardState(id: string): number {
    return this.getGrowAimDataObj(id)?.getDataValue('reward_state') ?? 0;
  }
}
