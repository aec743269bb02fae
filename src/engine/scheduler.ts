// Timers in game time. Each belongs to an owner; those of a component pause and end with it.
import { log } from './log';
import { isGone, isInactive } from './owner';
import { eachRun, run } from './run';

type Method = (...args: any[]) => void;

interface Call {
  owner: object;
  method: Method;
  /** Frame of the request. */
  since: number;
  live: boolean;
}

interface Timer extends Call {
  interval: number;
  left: number;
  /** Remaining calls. */
  calls: number;
}

let timers: Timer[] = [];
let nextCalls: Call[] = [];

eachRun(() => {
  timers = [];
  nextCalls = [];
});

export function schedule<O extends object>(
  owner: O,
  method: (this: O) => void,
  interval = 0,
  repeat = Number.POSITIVE_INFINITY,
  delay = interval,
): void {
  cancel(timers, owner, method);
  timers.push({ owner, method, interval, left: delay, calls: Math.max(1, repeat), since: run.frame, live: true });
}

export function scheduleOnce<O extends object>(owner: O, method: (this: O) => void, seconds = 0): void {
  if (seconds > 0) {
    schedule(owner, method, seconds, 1);
    return;
  }
  // A pending next-frame call keeps its place: otherwise a module that changes every frame would never be saved.
  if (has(nextCalls, owner, method)) return;
  cancel(timers, owner, method);
  nextCalls.push({ owner, method, since: run.frame, live: true });
}

export function unschedule<O extends object>(owner: O, method: (this: O) => void): void {
  cancel(timers, owner, method);
  cancel(nextCalls, owner, method);
}

export function unscheduleAll(owner: object): void {
  unscheduleOwners((one) => one === owner);
}

export function unscheduleOwners(ends: (owner: object) => boolean): void {
  for (const timer of timers) if (ends(timer.owner)) timer.live = false;
  for (const call of nextCalls) if (ends(call.owner)) call.live = false;
}

export function timerCount(): number {
  return timers.length + nextCalls.length;
}

function has(calls: readonly Call[], owner: object, method: Method): boolean {
  return calls.some((call) => call.live && call.owner === owner && call.method === method);
}

function cancel(calls: readonly Call[], owner: object, method: Method): void {
  for (const call of calls) if (call.owner === owner && call.method === method) call.live = false;
}

/** Runs calls deferred to this frame, even at game speed 0. */
export function runNextCalls(): void {
  for (const call of nextCalls) {
    if (!call.live || call.since === run.frame || isInactive(call.owner)) continue;
    call.live = false;
    invoke(call);
  }
  nextCalls = nextCalls.filter((call) => call.live && !isGone(call.owner));
}

/** Calls each timer at most once a frame. A delay of less than one interval carries over to the next call. */
export function runTimers(dt: number): void {
  let ended = false;
  for (const timer of timers) {
    if (dt > 0 && timer.live && timer.since < run.frame && !isInactive(timer.owner)) {
      timer.left -= dt;
      if (timer.left <= 1e-9) {
        timer.left = Math.max(0, timer.left + timer.interval);
        if (--timer.calls <= 0) timer.live = false;
        invoke(timer);
      }
    }
    if (!timer.live || isGone(timer.owner)) ended = true;
  }
  if (ended) timers = timers.filter((timer) => timer.live && !isGone(timer.owner));
}

function invoke({ owner, method }: Call): void {
  try {
    method.call(owner);
  } catch (error) {
    log.caught(`Timer ${method.name} failed:`, error);
  }
}
