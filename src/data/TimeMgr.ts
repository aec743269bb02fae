// Records the days on which the game was played, and emits `DAILY_RESET` when a new one begins.
import { Define } from '../core/Define';
import type { EncryptArray } from '../core/EncryptArray';
import { LogicTimer } from '../core/LogicTimer';
import { NormalInt } from '../core/NormalInt';
import { NewDataModule } from './NewDataModule';

interface TimeRecord {
  date_list: number[];
  day_count: number;
  last_server_time: number;
}

const A_DAY = 24 * 3600;

export class TimeMgr extends NewDataModule<TimeRecord> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.TimeMgr;

  override onLoad(): void {
    super.onLoad();
    this.on('PLAYER_DATA_LOADED', this.checkNewDay);
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('date_list', NormalInt);
    this.addIntDataKey('day_count');
    this.addIntDataKey('last_server_time');
  }

  override initData(): void {
    super.initData();
    this.initDataByKey('date_list', this.PlatformUtils.getDateNumber());
    this.initDataByKey('day_count', 1);
    this.initDataByKey('last_server_time', 0);
  }

  private get dateList(): EncryptArray<NormalInt> {
    return this.getDataObj('date_list')!;
  }

  private get lastDate(): number {
    return this.dateList.getLastValue() ?? 0;
  }

  /** Runs after loading and one second after each midnight. Days without play aren't recorded. */
  checkNewDay(): void {
    LogicTimer.cancelTimer(this.checkNewDay, this);
    LogicTimer.startTimer(this.checkNewDay, this, this.PlatformUtils.getTodayLeftTime() + 1);
    const today = this.PlatformUtils.getDateNumber();
    const wasFarAhead = this.dropDaysFarAhead();
    const isLater = today > this.lastDate;
    if (!isLater && !wasFarAhead) return;
    if (isLater) this.dateList.push(today);
    this.setDataByKey('day_count', this.dateList.length);
    // If a future date was removed, today's reset has already run.
    if (!wasFarAhead) this.dailyReset();
    this.save();
  }

  /**
   * Removes dates more than a day ahead, saved while the clock was wrong. They would block the daily reset until then.
   */
  private dropDaysFarAhead(): boolean {
    const { length } = this.dateList;
    // Negated, so that NaN from a damaged number is removed too.
    while (!(this.PlatformUtils.getDateDisTime(this.lastDate) <= A_DAY)) this.dateList.pop();
    return this.dateList.length < length;
  }

  dailyReset(): void {
    this.emit('DAILY_RESET');
  }

  getPlayDateList(): number[] {
    return this.dateList.getValue();
  }

  getPlayDayCount(): number {
    return this.dateList.length;
  }
}
