// The tasks of the day, in the order of their positions.
import { Define } from '../../core/Define';
import type { EncryptArray } from '../../core/EncryptArray';
import { NewDataModule } from '../../data/NewDataModule';
import { DailyTaskData, type DailyTaskRecord } from './DailyTaskData';

export class DailyTaskMgr extends NewDataModule<{ task_list: DailyTaskRecord[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.DailyTaskMgr;

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('task_list', DailyTaskData);
  }

  getTaskDataObj(id: string): DailyTaskData | undefined {
    const tasks = this.getDataObj<EncryptArray<DailyTaskData>>('task_list');
    return tasks?.getItemByFunc((task) => task.getDataValue('id') === id);
  }

  getTaskProgress(id: string): number {
    return this.getTaskDataObj(id)?.getDataValue('progress') ?? 0;
  }

  isTaskRewarded(id: string): number {
    return this.getTaskDataObj(id)?.getDataValue('rewarded') ?? 0;
  }
}
