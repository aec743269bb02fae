// Stamina: what a stage costs to enter. It grows back by the server's clock, also while the game is closed.
import { Define } from '../core/Define';
import { DataModule } from '../data/DataModule';

interface EnergyRecord {
  energy: number;
  /** Since when the next point is growing, in the server's seconds; 0: nothing grows. */
  timer_start_time: number;
  /** Refills taken today. */
  daily_exchange_times_gem: number;
  daily_exchange_times_video: number;
}

export class Energy extends DataModule<EnergyRecord> {
  override moduleEncodeKey = 17;

  override getModuleVersion(): number {
    return 3;
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('energy');
    this.addDataKey('timer_start_time');
    this.addDataKey('daily_exchange_times_gem');
    this.addDataKey('daily_exchange_times_video');
  }

  override initData(): void {
    super.initData();
    this.initIntData('energy', Define.DEFAULT_PLAY_POINT);
    this.setDataByKey('timer_start_time', 0);
    this.setDataByKey('daily_exchange_times_gem', 0);
    this.setDataByKey('daily_exchange_times_video', 0);
  }

  get energy(): number {
    return this.getIntData('energy', 1);
  }
}
