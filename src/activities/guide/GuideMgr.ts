// The guide's place in its table, and the flags that it leaves behind for other tables to ask for.
import { Define } from '../../core/Define';
import { DataModule } from '../../data/DataModule';

interface GuideRecord {
  /** The step that is running or comes next; when its row is missing, the guide is over. */
  main_step: string;
  flag_list: Record<string, number>;
}

export class GuideMgr extends DataModule<GuideRecord> {
  override moduleEncodeKey = 61;
  /** The step that is running. */
  currGuideId: string | undefined;

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('main_step');
    this.addDataKey('flag_list');
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('main_step', Define.MAIN_GUIDE_START_STEP);
    this.setDataByKey('flag_list', {});
  }

  get main_step(): string {
    return this.getDataByKey('main_step', Define.MAIN_GUIDE_START_STEP);
  }

  set main_step(step: string) {
    this.setDataByKey('main_step', step, true);
    this.emit('GUIDE_STEP_CHANGED', step);
  }

  /** 1 once it is set. */
  getFlag(name: string): number {
    return this.getDataByKey('flag_list', {})[name] ?? 0;
  }

  setFlag(name: string, value: number): void {
    if (this.getFlag(name) === value) return;
    this.getDataByKey('flag_list', {})[name] = value;
    this.save();
  }

  checkIsGuideNow(): boolean {
    return Boolean(this.currGuideId);
  }

  isCurrGuide(step: string): number {
    return step && step === this.currGuideId ? 1 : 0;
  }
}
