// Research: what each class of buildings has learnt.
import { Define } from '../../core/Define';
import { NewDataModule } from '../../data/NewDataModule';
import { RoomTechnologyData, type RoomTechnologyRecord } from './RoomTechnologyData';

export class NewTechnologyMgr extends NewDataModule<{ tech: RoomTechnologyRecord[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.NewTechnologyMgr;

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('tech', RoomTechnologyData);
  }
}
