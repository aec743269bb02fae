// Timers of game time. They belong to an owner: a component's timers stand still while it does and end with it.
import { log } from './log';
import { eachRun } from './run';

type Method = (...args: any[]) => void;

interface Timer {
  owner: object;
  method: Method;
  interval: number;
  left: number;
  /** Calls still to come. */
  calls: number;
  live: boolean;
}

interface Running {
  readonly running: boolean;
  readonly valid: boolean;
}

let timers: Timer[] = [];
let fresh: Timer[] = [];
let nextCalls: { owner: object; method: Method; live: boolean }[] = [];

eachRun(() => {
  timers = [];
  fresh = [];
  nextCalls = [];
});

export function schedule<O extends object>(
  owner: O,
  method: (this: O) => void,
  interval = 0,
  repeat = Number.POSITIVE_INFINITY,
  delay = interval,
): void {
  unscheduleTimer(owner, method);
  fresh.push({ owner, method, interval, left: delay, calls: Math.max(1, repeat), live: true });
}

export function scheduleOnce<O extends object>(owner: O, method: (this: O) => void, seconds = 0): void {
  if (seconds > 0) {
    schedule(owner, method, seconds, 1);
    return;
  }
  // A pending next-frame call stays where it is: a module that changes every frame must still be saved.
  if (nextCalls.some((call) => call.live && call.owner === owner && call.method === method)) return;
  unscheduleTimer(owner, method);
  nextCalls.push({ owner, method, live: true });
}

export function unschedule<O extends object>(owner: O, method: (this: O) => void): void {
  unscheduleTimer(owner, method);
  for (const call of nextCalls) if (call.owner === owner && call.method === method) call.live = false;
}

export function unscheduleAll(owner: object): void {
  for (const timer of timers) if (timer.owner === owner) timer.live = false;
  for (const timer of fresh) if (timer.owner === owner) timer.live = false;
  for (const call of nextCalls) if (call.owner === owner) call.live = false;
}

export function isScheduled<O extends object>(owner: O, method: (this: O) => void): boolean {
  const same = (entry: { owner: object; method: Method; live: boolean }) =>
    entry.live && entry.owner === owner && entry.method === method;
  return timers.some(same) || fresh.some(same) || nextCalls.some(same);
}

export function timerCount(): number {
  return timers.length + fresh.length + nextCalls.length;
}

function unscheduleTimer(owner: object, method: Method): void {
  for (const timer of timers) if (timer.owner === owner && timer.method === method) timer.live = false;
  for (const timer of fresh) if (timer.owner === owner && timer.method === method) timer.live = false;
}

/** First step of a frame: what was put off to it, also while the game stands still. */
export function runNextCalls(): void {
  if (nextCalls.length === 0) return;
  const calls = nextCalls;
  nextCalls = [];
  for (const call of calls) {
    if (!call.live || isGone(call.owner)) continue;
    if (isWaiting(call.owner)) nextCalls.push(call);
    else invoke(call.owner, call.method);
  }
}

/** At most one call a timer and frame; what is left over counts for the next call. */
export function runTimers(dt: number): void {
  if (timers.length > 0) {
    let dead = 0;
    for (const timer of timers) {
      if (dt > 0 && timer.live && !isWaiting(timer.owner)) {
        timer.left -= dt;
        if (timer.left <= 1e-9) {
          timer.left = timer.interval > 0 ? timer.left + timer.interval : 0;
          if (--timer.calls <= 0) timer.live = false;
          invoke(timer.owner, timer.method);
        }
      }
      if (!timer.live || isGone(timer.owner)) dead++;
    }
    if (dead > 0) timers = timers.filter((timer) => timer.live && !isGone(timer.owner));
  }
  // What was scheduled during this frame begins to count with the next.
  if (fresh.length > 0) {
    for (const timer of fresh) if (timer.live) timers.push(timer);
    fresh = [];
  }
}

function isWaiting(owner: object): boolean {
  return 'running' in owner && !(owner as Running).running;
}

function isGone(owner: object): boolean {
  return 'valid' in owner && !(owner as Running).valid;
}

function invoke(owner: object, method: Method): void {
  try {
    method.call(owner);
  } catch (error) {
    log.error(`Timer ${method.name} failed:`, error);
  }
}
