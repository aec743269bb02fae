// Delayed and repeated calls in battle time, which stops during a pause.
import { Utils } from '../../core/Utils';
import { Component } from '../../engine/component';
import { attempt } from '../../engine/log';
import type { BattleMgr } from './BattleMgr';

type Handler = (...args: any[]) => void;

interface Timer {
  interval: number;
  /** Seconds until the next call. */
  timer: number;
  count: number;
  handler: Handler;
  target: object | undefined;
  /** Number of calls; negative: unlimited. */
  repeat: number;
  params: readonly unknown[];
  onOver: (() => void) | undefined;
}

export class BattleTimer extends Component {
  /** Slots of ended timers are reused. */
  readonly timerList: (Timer | undefined)[] = [];
  private BattleMgr: BattleMgr | undefined;

  override onLoad(): void {
    this.BattleMgr = Utils.fieldMgr('BattleMgr');
  }

  /** Replaces a timer with the same handler and target. */
  startTimer(
    handler: Handler,
    interval: number,
    target?: object,
    repeat?: number,
    params: readonly unknown[] = [],
    onOver?: () => void,
  ): void {
    const timer = { interval, timer: interval, count: 0, handler, target, repeat: repeat || 1, params, onOver };
    const same = this.indexOf(handler, target);
    const free = same < 0 ? this.timerList.indexOf(undefined) : same;
    if (free < 0) this.timerList.push(timer);
    else this.timerList[free] = timer;
  }

  cancelTimer(handler: Handler, target?: object): void {
    const index = this.indexOf(handler, target);
    if (index >= 0) this.timerList[index] = undefined;
  }

  cancelTargetTimers(target: object): void {
    this.timerList.forEach((timer, i) => {
      if (timer?.target === target) this.timerList[i] = undefined;
    });
  }

  private indexOf(handler: Handler, target: object | undefined): number {
    return this.timerList.findIndex((timer) => timer?.handler === handler && timer.target === target);
  }

  /** Calls each handler at most once per frame. Timers that a handler starts count from the next frame. */
  override update(dt: number): void {
    if (this.BattleMgr?.isPause) return;
    let due: Timer[] | undefined;
    let over: Timer[] | undefined;
    for (let i = 0; i < this.timerList.length; i++) {
      const timer = this.timerList[i];
      if (!timer) continue;
      timer.timer -= dt;
      if (timer.timer > 0) continue;
      timer.count++;
      due ??= [];
      due.push(timer);
      if (timer.repeat > 0 && timer.count >= timer.repeat) {
        this.timerList[i] = undefined;
        if (timer.onOver) {
          over ??= [];
          over.push(timer);
        }
      } else timer.timer += timer.interval;
    }
    for (const { handler, target, params } of due ?? []) attempt(() => handler.apply(target ?? this, [...params]));
    for (const { onOver, target } of over ?? []) attempt(() => onOver!.call(target));
  }
}
