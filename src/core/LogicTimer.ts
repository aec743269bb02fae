// Timers of the real world: they run on while scenes change, while the game stands still and, in effect, while it is in
// the background, for what fell due there fires when the player comes back.
import { host } from '../engine/host/host';
import { attempt, log } from '../engine/log';
import { eachRun } from '../engine/run';

interface Timer {
  /** From when the present interval counts, in milliseconds. */
  startTime: number;
  handler: (left: number) => void;
  target: object;
  interval: number;
  repeat: number;
}

/** A device's own timers can't wait much longer than three weeks. */
const LONGEST_WAIT = 24 * 3600 * 1000;

let timerList: Timer[] = [];
let cancelWait: (() => void) | undefined;
let isChecking = false;

export const LogicTimer = {
  /** The handler is told how many firings were left, this one included. One timer for each handler and target. */
  startTimer<O extends object>(handler: (this: O, left: number) => void, target: O, seconds: number, repeat = 1): void {
    const timer: Timer = { startTime: host().now(), handler, target, interval: seconds * 1000, repeat };
    const at = indexOf(handler, target);
    if (at >= 0) {
      log.warn('LogicTimer: timer has been started! Only update timer data!');
      timerList[at] = timer;
    } else timerList.push(timer);
    LogicTimer.checkTimers();
  },

  cancelTimer<O extends object>(handler: (this: O, left: number) => void, target: O): void {
    const at = indexOf(handler, target);
    if (at < 0) return;
    timerList.splice(at, 1);
    LogicTimer.checkTimers();
  },

  cancelAllTimes(): void {
    cancelWait?.();
    cancelWait = undefined;
    timerList = [];
  },

  /** Fires what is due, once for each interval that has passed, and waits for the next. */
  checkTimers(): void {
    // A handler that starts or cancels timers comes by here; the check that called it will see to them.
    if (isChecking) return;
    isChecking = true;
    const now = host().now();
    for (const timer of [...timerList]) {
      // The device's clock was set back.
      if (timer.startTime > now) timer.startTime = now;
      while (timer.repeat > 0 && timerList.includes(timer) && timer.startTime + timer.interval <= now) {
        const left = timer.repeat--;
        timer.startTime += timer.interval;
        attempt(() => timer.handler.call(timer.target, left));
      }
    }
    timerList = timerList.filter((timer) => timer.repeat > 0);
    isChecking = false;
    waitForNext(now);
  },
};

function waitForNext(now: number): void {
  cancelWait?.();
  cancelWait = undefined;
  if (timerList.length === 0) return;
  const next = Math.min(...timerList.map((timer) => timer.startTime + timer.interval));
  cancelWait = host().after(Math.min(Math.max(next - now, 0), LONGEST_WAIT), LogicTimer.checkTimers);
}

function indexOf(handler: (this: any, left: number) => void, target: object): number {
  return timerList.findIndex((timer) => timer.handler === handler && timer.target === target);
}

eachRun(() => LogicTimer.cancelAllTimes());
