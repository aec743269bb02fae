// Game clock: server time where the platform has it, else the device clock. Countdowns, production and daily resets use
// it.
import { BaseModule } from '../core/BaseModule';
import { Define } from '../core/Define';
import { LogicTimer } from '../core/LogicTimer';
import { Utils } from '../core/Utils';
import type { DataMgr } from './DataMgr';
import { type Answer, NetworkUtils } from './NetworkUtils';

/** Seconds for which the device clock is trusted after a sync. */
const LONGEST_TRUST = 600;
/** Accepted age of a signed answer, in seconds. */
const ANSWER_TOLERANCE = 60;

const two = (value: number) => Utils.transFixedNum(value, 2);

export abstract class GameClock extends BaseModule {
  /** Server time and device time at the last sync, in whole seconds. */
  startServerTime: number | undefined;
  startClientTime = 0;
  useInternetTime = false;
  isLoadingServerTime = false;
  private failedSyncs = 0;

  abstract getServerTimeUrl(): string;

  get DataMgr(): DataMgr | undefined {
    return Utils.getRootModel('DataMgr');
  }

  isSupportServerTime(): boolean {
    return false;
  }

  isServerTimeLoaded(): boolean {
    return !this.isSupportServerTime() || this.startServerTime !== undefined;
  }

  loadServerTime(): void {
    if (!this.isSupportServerTime()) {
      this.emit('ON_SERVER_TIME_LOADED');
      return;
    }
    if (this.isLoadingServerTime) return;
    if (this.useInternetTime && Define.INTERNET_TIME_URL) this.requestRealServerTime();
    else this.requestGameServerTime();
  }

  setStartServerTime(seconds: number): void {
    this.startServerTime = seconds;
    this.startClientTime = this.getClientTime();
    this.failedSyncs = 0;
    this.emit('ON_SERVER_TIME_LOADED');
  }

  requestRealServerTime(): void {
    this.requestTime(Define.INTERNET_TIME_URL, (answer) => {
      const milliseconds = Number((answer.data as { t?: unknown } | undefined)?.t);
      if (milliseconds > 0) this.setStartServerTime(Math.floor(milliseconds / 1000));
      else this.onServerTimeFailed();
    });
  }

  private requestGameServerTime(): void {
    this.requestTime(this.getServerTimeUrl(), (answer) => {
      const time = Number(answer.time);
      if (time > 0 && NetworkUtils.isSigned(answer, 'time')) return this.setStartServerTime(time);
      Utils.showTip('网络连接错误，正在重新连接');
      this.loadServerTimeAgain();
    });
  }

  private requestTime(url: string, onAnswer: (answer: Answer) => void): void {
    this.isLoadingServerTime = true;
    const fail = () => this.onServerTimeFailed();
    const done = (text: string) => {
      this.isLoadingServerTime = false;
      onAnswer(NetworkUtils.readAnswer(text));
    };
    NetworkUtils.sendXhrGet(url, Define.SERVER_RESPONSE_TIME_OUT, done, fail, fail);
  }

  private onServerTimeFailed(): void {
    Utils.showTip('同步网络时间失败，时间相关功能将受到影响');
    this.useInternetTime = !this.useInternetTime;
    this.loadServerTimeAgain();
  }

  /** Retries in the next frame; after every second failure, only after `SERVER_RESPONSE_TIME_OUT` seconds. */
  private loadServerTimeAgain(): void {
    // Stays set during the pause, so that reading the clock doesn't start another request.
    this.isLoadingServerTime = true;
    this.failedSyncs++;
    if (this.failedSyncs % 2 === 1) this.scheduleOnce(this.tryServerTimeAgain);
    else LogicTimer.startTimer(this.tryServerTimeAgain, this, Define.SERVER_RESPONSE_TIME_OUT);
  }

  private tryServerTimeAgain(): void {
    this.isLoadingServerTime = false;
    this.loadServerTime();
  }

  /** Whole seconds. */
  getServerTime(): number {
    return Math.floor(this.getServerHighPrecisionTime() / 1000);
  }

  getServerHighPrecisionTime(): number {
    return Math.max(this.readClock(), 1000 * (this.DataMgr?.resourceVersionTime || 0));
  }

  private readClock(): number {
    const now = this.getClientHighPrecisionTime();
    if (!this.isSupportServerTime()) return now;
    if (this.startServerTime === undefined) {
      this.loadServerTime();
      return now;
    }
    const passed = now / 1000 - this.startClientTime;
    // Below 0: the device clock was set back.
    if (passed < 0 || passed >= LONGEST_TRUST) this.loadServerTime();
    return 1000 * (this.startServerTime + Utils.clamp(passed, 0, LONGEST_TRUST));
  }

  /** Rejects old signed answers, to prevent replay attacks. */
  isAboutNow(seconds: unknown): boolean {
    return Math.abs(Number(seconds) - this.getServerTime()) <= ANSWER_TOLERANCE;
  }

  getClientTime(): number {
    return Utils.getUnxTimestamp();
  }

  getClientHighPrecisionTime(): number {
    return Utils.getTimestamp();
  }

  // Dates of the game clock, in the device's time zone

  getDateTime(): Date {
    return new Date(this.getServerTime() * 1000);
  }

  /** Today's date as a number, such as 20260105. */
  getDateNumber(): number {
    const date = this.getDateTime();
    return date.getFullYear() * 10000 + (date.getMonth() + 1) * 100 + date.getDate();
  }

  getTodayLeftTime(): number {
    return this.getDateLeftTime(this.getDateNumber());
  }

  /** Time of day, such as 09_05_00. */
  getTimeNumber(): string {
    const date = this.getDateTime();
    return [date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join('_');
  }

  getDateByTimestamp(seconds: number): string {
    const date = new Date(seconds * 1000);
    return `${date.getFullYear()}年${two(date.getMonth() + 1)}月${two(date.getDate())}日`;
  }

  /** Seconds until the end of that day. */
  getDateLeftTime(dateNumber?: number): number {
    return dateNumber ? this.secondsUntil(dateNumber, 1) : 0;
  }

  /** Seconds until the start of that day. */
  getDateDisTime(dateNumber?: number): number {
    return dateNumber ? this.secondsUntil(dateNumber, 0) : 0;
  }

  private secondsUntil(dateNumber: number, daysLater: number): number {
    const [year, month, day] = splitDate(dateNumber);
    return Math.ceil(new Date(year, month - 1, day + daysLater).getTime() / 1000 - this.getServerTime());
  }

  /** Turns 20260105 into 2026.1.5. */
  translateDateNum(dateNumber: number): string {
    return splitDate(dateNumber).join('.');
  }

  /** Device date `days` days ago, such as 2026/01/05. */
  getBeforeDate(days: number): string {
    const date = new Date(this.getClientHighPrecisionTime());
    date.setDate(date.getDate() - days);
    return `${date.getFullYear()}/${two(date.getMonth() + 1)}/${two(date.getDate())}`;
  }
}

function splitDate(dateNumber: number): [year: number, month: number, day: number] {
  return [Math.floor(dateNumber / 10000), Math.floor(dateNumber / 100) % 100, dateNumber % 100];
}
