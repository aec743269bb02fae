// Knows the days on which the game was played, and tells everybody when a new one begins.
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

  /** Also a second after every midnight. Days without play count for nothing. */
  checkNewDay(): void {
    LogicTimer.cancelTimer(this.checkNewDay, this);
    LogicTimer.startTimer(this.checkNewDay, this, this.PlatformUtils.getTodayLeftTime() + 1);
    const today = this.PlatformUtils.getDateNumber();
    if (today <= (this.dateList.getLastValue() ?? 0)) return;
    this.dateList.push(today);
    this.setDataByKey('day_count', this.dateList.length);
    this.dailyReset();
    this.save();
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
