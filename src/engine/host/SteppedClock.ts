// Wall clock that only moves when it is stepped, for repeatable runs.
import { attempt } from '../log';

interface WallTimer {
  at: number;
  f: () => void;
  live: boolean;
}

export class SteppedClock {
  private timers: WallTimer[] = [];

  /** @param time milliseconds since 1970 */
  constructor(private time = Date.UTC(2026, 0, 5, 4)) {}

  now(): number {
    return this.time;
  }

  /** Timers that are due fire with the next step. */
  setNow(ms: number): void {
    this.time = ms;
  }

  after(ms: number, f: () => void): () => void {
    const timer = { at: this.time + ms, f, live: true };
    this.timers.push(timer);
    return () => {
      timer.live = false;
    };
  }

  step(seconds: number): void {
    this.time += seconds * 1000;
    if (this.timers.length === 0) return;
    const due = this.timers.filter((timer) => timer.at <= this.time).sort((a, b) => a.at - b.at);
    if (due.length === 0) return;
    this.timers = this.timers.filter((timer) => timer.at > this.time && timer.live);
    for (const timer of due) if (timer.live) attempt(timer.f);
  }
}
