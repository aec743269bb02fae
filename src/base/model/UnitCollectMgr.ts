// What the huts earn, round by round.
import { Define } from '../../core/Define';
import { NewDataModule } from '../../data/NewDataModule';
import { type CollectRecord, UnitCollectData } from './UnitCollectData';

export class UnitCollectMgr extends NewDataModule<{ collect_data: CollectRecord[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.UnitCollectMgr;

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('collect_data', UnitCollectData);
  }

  getCollectArray(): CollectRecord[] {
    return this.getDataByKey('collect_data', []);
  }

  /** -1 for a building that collects nothing. */
  getCollectStartTime(room: string, index: string): number {
    const record = this.getCollectArray().find(({ room_id, unit_id }) => room_id === room && unit_id === index);
    return record?.start_time ?? -1;
  }
}
