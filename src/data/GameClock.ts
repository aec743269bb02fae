// The game's clock: the time of a server where there is one, else the device's. Countdowns, production and the change of days
// all go by it.
import { BaseModule } from '../core/BaseModule';
import { Define } from '../core/Define';
import { LogicTimer } from '../core/LogicTimer';
import { Utils } from '../core/Utils';
import type { DataMgr } from './DataMgr';
import { type Answer, NetworkUtils } from './NetworkUtils';

/** How long the device's clock is trusted after a synchronisation. */
const LONGEST_TRUST = 600;
/** How far the clock of an answer may be off. */
const ANSWER_TOLERANCE = 60;

const two = (value: number) => Utils.transFixedNum(value, 2);

export abstract class GameClock extends BaseModule {
  /** Trusted time at the last synchronisation, and the device's clock at that moment; whole seconds. */
  startServerTime: number | undefined;
  startClientTime = 0;
  /** The next synchronisation asks the public time service. */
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

  /** The other source is asked at once; when both have failed, they are left in peace for a while. */
  private loadServerTimeAgain(): void {
    // Still on its way, or whoever reads the clock meanwhile would ask once more.
    this.isLoadingServerTime = true;
    this.failedSyncs++;
    if (this.failedSyncs % 2 === 1) this.scheduleOnce(this.tryServerTimeAgain);
    else LogicTimer.startTimer(this.tryServerTimeAgain, this, Define.SERVER_RESPONSE_TIME_OUT);
  }

  private tryServerTimeAgain(): void {
    this.isLoadingServerTime = false;
    this.loadServerTime();
  }

  /** In whole seconds. */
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
    // Below 0: the device's clock was set back.
    if (passed < 0 || passed >= LONGEST_TRUST) this.loadServerTime();
    return 1000 * (this.startServerTime + Utils.clamp(passed, 0, LONGEST_TRUST));
  }

  /** For signed answers: an old one could be sent again. */
  isAboutNow(seconds: unknown): boolean {
    return Math.abs(Number(seconds) - this.getServerTime()) <= ANSWER_TOLERANCE;
  }

  getClientTime(): number {
    return Utils.getUnxTimestamp();
  }

  getClientHighPrecisionTime(): number {
    return Utils.getTimestamp();
  }

  // Dates, by the game's clock in the device's time zone

  getDateTime(): Date {
    return new Date(this.getServerTime() * 1000);
  }

  /** 20260105 on the fifth of January 2026. */
  getDateNumber(): number {
    const date = this.getDateTime();
    return date.getFullYear() * 10000 + (date.getMonth() + 1) * 100 + date.getDate();
  }

  getTodayLeftTime(): number {
    return this.getDateLeftTime(this.getDateNumber());
  }

  /** 09_05_00 */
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

  /** Seconds until that day begins. */
  getDateDisTime(dateNumber?: number): number {
    return dateNumber ? this.secondsUntil(dateNumber, 0) : 0;
  }

  private secondsUntil(dateNumber: number, daysLater: number): number {
    const [year, month, day] = splitDate(dateNumber);
    return Math.ceil(new Date(year, month - 1, day + daysLater).getTime() / 1000 - this.getServerTime());
  }

  /** 2026.1.5 */
  translateDateNum(dateNumber: number): string {
    return splitDate(dateNumber).join('.');
  }

  /** The device's date some days ago, as 2026/01/05. */
  getBeforeDate(days: number): string {
    const date = new Date(this.getClientHighPrecisionTime());
    date.setDate(date.getDate() - days);
    return `${date.getFullYear()}/${two(date.getMonth() + 1)}/${two(date.getDate())}`;
  }
}

function splitDate(dateNumber: number): [year: number, month: number, day: number] {
  return [Math.floor(dateNumber / 10000), Math.floor(dateNumber / 100) % 100, dateNumber % 100];
}
