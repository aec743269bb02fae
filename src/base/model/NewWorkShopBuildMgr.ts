// The workshops, which make pickaxes.
import { Define } from '../../core/Define';
import type { EncryptArray } from '../../core/EncryptArray';
import { NewDataModule } from '../../data/NewDataModule';
import { WorkShopData, type WorkShopRecord } from './WorkShopData';

export class NewWorkShopBuildMgr extends NewDataModule<{ work_shop_list: WorkShopRecord[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.WorkShopBuildMgr;

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('work_shop_list', WorkShopData);
  }

  getWorkShop(index: string): WorkShopData | undefined {
    const workshops = this.getDataObj<EncryptArray<WorkShopData>>('work_shop_list');
    return workshops?.getItemByFunc((workshop) => workshop.getDataValue('work_shop_id') === index);
  }

  /** What is being made, then what waits for it. */
  getPickaxeList(index: string): string[] {
    return this.getWorkShop(index)?.getDataValue('pickaxe_List') ?? [];
  }
}
