// The upgrades that a fight offers. Only what outlives a run is saved here; the run's own upgrades lie in its record.
import { DataModule } from '../data/DataModule';

interface OfferRecord {
  /** Runs since each upgrade was last taken. */
  interval_list: Record<string, number>;
  /** Free new offers used in this run. */
  stage_free_times: number;
}

export class TCOMgr extends DataModule<OfferRecord> {
  override moduleEncodeKey = 103;

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('interval_list');
    this.addDataKey('stage_free_times');
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('interval_list', {});
    this.initIntData('stage_free_times', 0);
  }

  get stage_free_times(): number {
    return this.getIntData('stage_free_times');
  }

  set stage_free_times(times: number) {
    this.setIntData('stage_free_times', times, true);
  }
}
