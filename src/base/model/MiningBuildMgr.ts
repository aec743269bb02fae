// The mines, where pickaxes turn into minerals.
import type { EncryptArray } from '../../core/EncryptArray';
import { NewDataModule } from '../../data/NewDataModule';
import { MiningData, type MiningRecord } from './MiningData';

export class MiningBuildMgr extends NewDataModule<{ mining_list: MiningRecord[] }> {
  override moduleEncodeKey = 59;

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('mining_list', MiningData);
  }

  getMining(index: string): MiningData | undefined {
    const mines = this.getDataObj<EncryptArray<MiningData>>('mining_list');
    return mines?.getItemByFunc((mine) => mine.getDataValue('mining_id') === index);
  }

  getMiningPickaxeId(index: string): string | null {
    return this.getMining(index)?.getDataValue('mining_pickaxe_id') ?? null;
  }
}
