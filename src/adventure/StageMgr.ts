// Saved state of an interrupted run, as one string, so that the next start can continue it.
import { DataModule } from '../data/DataModule';

export class StageMgr extends DataModule<{ stage_temp_data: string | null }> {
  override moduleEncodeKey = 101;

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('stage_temp_data');
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('stage_temp_data', null);
  }

  getStageTempData(): string | null {
    return this.getDataByKey('stage_temp_data', null);
  }

  setStageTempData(record: string): void {
    this.setDataByKey('stage_temp_data', record, true);
  }

  clearStageTempData(): void {
    this.setDataByKey('stage_temp_data', null, true);
  }
}
