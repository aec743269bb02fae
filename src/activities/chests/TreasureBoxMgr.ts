// Treasure chests, normal and super, opened with keys or now and then for a video.
import { DataModule } from '../../data/DataModule';

interface TreasureRecord {
  /** Draws so far, by kind: every tenth is a better one. */
  box_open_count: Record<string, number>;
  /** The last free opening, in the server's seconds, and how many there were. */
  box_normal_free_time: number;
  box_normal_free_times: number;
  box_rare_free_time: number;
  box_rare_free_times: number;
}

const FREE = ['box_normal_free_time', 'box_normal_free_times', 'box_rare_free_time', 'box_rare_free_times'] as const;

export class TreasureBoxMgr extends DataModule<TreasureRecord> {
  override moduleEncodeKey = 83;
  override initLock = true;

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('box_open_count');
    for (const field of FREE) this.addDataKey(field);
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('box_open_count', {});
    for (const field of FREE) this.initIntData(field, 0);
  }

  getBoxOpenCount(type: string): number {
    return this.getDataByKey('box_open_count', {})[type] ?? 0;
  }

  getNormalBoxTime(): number {
    return this.getIntData('box_normal_free_time');
  }

  getNormalBoxTimes(): number {
    return this.getIntData('box_normal_free_times');
  }

  getRareBoxTime(): number {
    return this.getIntData('box_rare_free_time');
  }

  getRareBoxTimes(): number {
    return this.getIntData('box_rare_free_times');
  }
}
