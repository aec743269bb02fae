// Countdown to a time of the game clock. Continues while the game is in the background.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import { attempt } from '../../engine/log';
import type { Label } from '../../engine/visuals/Label';

export class TimerLabel extends Component {
  timerLabel!: Need<Label>;
  /** Shows days and hours in words. */
  isBigTime = false;

  leftTime = 0;
  endTime = 0;
  isRunning = false;
  private updateTime = 1;
  private countDownCB: (() => void) | undefined;
  private perSecondCB: ((left: number) => void) | undefined;
  private str = '';

  override onLoad(): void {
    GlobalEvent.on('ON_GAME_SHOW', this.catchUp, this);
  }

  override onEnable(): void {
    this.catchUp();
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  startTimer(seconds: number, ended?: () => void, ticked?: (left: number) => void, interval = 1): void {
    this.leftTime = seconds;
    this.endTime = serverTime() + seconds;
    this.updateTime = interval;
    this.countDownCB = ended;
    this.perSecondCB = ticked;
    this.isRunning = true;
    this.updateLabel();
    this.schedule(this.tick, interval);
  }

  stopTimer(): void {
    this.isRunning = false;
    this.unschedule(this.tick);
    if (this.str) this.timerLabel.text = this.str;
  }

  /** Shortens the countdown, for example after a video. */
  lessTimer(seconds: number): void {
    if (!this.isRunning) return;
    this.leftTime -= seconds;
    this.endTime -= seconds;
    if (!this.checkEnd()) this.updateLabel();
  }

  /** Text to show when the time is up. */
  setStr(text: string): void {
    this.str = text;
  }

  private tick(): void {
    this.leftTime -= this.updateTime;
    const { perSecondCB } = this;
    if (perSecondCB) attempt(() => perSecondCB(this.leftTime));
    // The callback may have stopped or restarted the timer.
    if (this.isRunning && !this.checkEnd()) this.updateLabel();
  }

  private catchUp(): void {
    if (!this.isRunning) return;
    const now = serverTime();
    // If the clock was set back, the countdown continues from where it was. Ticks may be one ahead of the clock.
    if (this.endTime - now > this.leftTime + this.updateTime) this.endTime = now + this.leftTime;
    this.leftTime = this.endTime - now;
    if (!this.checkEnd()) this.updateLabel();
  }

  private checkEnd(): boolean {
    if (this.leftTime > 0) return false;
    this.leftTime = 0;
    this.isRunning = false;
    this.unschedule(this.tick);
    this.updateLabel();
    // The callback may start the next countdown.
    if (this.countDownCB) attempt(this.countDownCB);
    return true;
  }

  private updateLabel(): void {
    const { leftTime, isBigTime } = this;
    if (leftTime <= 0 && this.str) this.timerLabel.text = this.str;
    else this.timerLabel.text = isBigTime ? Utils.getAdvanceTimerStr(leftTime) : Utils.getTimerStr(leftTime);
  }
}

function serverTime(): number {
  return Utils.getRootModel('PlatformUtils')?.getServerTime() ?? Utils.getUnxTimestamp();
}
