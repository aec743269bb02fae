// Real-time timers. They run on through scene changes, pauses and time in the background (firing when the player
// returns).
import { host } from '../engine/host/host';
import { attempt, log } from '../engine/log';
import { eachRun } from '../engine/run';

interface Timer {
  /** Start of the current interval, in milliseconds since 1970. */
  startTime: number;
  handler: (left: number) => void;
  target: object;
  interval: number;
  repeat: number;
}

/** Milliseconds. `setTimeout` overflows after about 25 days. */
const LONGEST_WAIT = 24 * 3600 * 1000;

let timerList: Timer[] = [];
let cancelWait: (() => void) | undefined;
let isChecking = false;

export const LogicTimer = {
  /** The handler gets the number of remaining calls, this one included. Starting it again replaces its timer. */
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

  /** Fires due timers, once for each interval that has passed, and schedules the next check. */
  checkTimers(): void {
    // A handler has started or cancelled a timer; the running check takes care of it.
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
