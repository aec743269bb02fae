// Stories, and how often each was begun: one that is known can be skipped.
import { DataModule } from '../../data/DataModule';
import type { StoryRow } from '../../tables/activities/StoryConfig';

export class StoryMgr extends DataModule<{ times_list: Record<string, number> }> {
  override moduleEncodeKey = 73;

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('times_list');
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('times_list', {});
  }

  getStoryConfig(id: string): StoryRow | undefined {
    return this.ConfigMgr.getStoryConfigById(id);
  }

  getPlayTimes(id: string): number {
    return this.getDataByKey('times_list', {})[id] ?? 0;
  }

  addPlayTimes(id: string): void {
    this.getDataByKey('times_list', {})[id] = this.getPlayTimes(id) + 1;
    this.save();
  }

  checkCanSkipStory(id: string): number {
    return this.getPlayTimes(id) > 0 ? 1 : 0;
  }
}
