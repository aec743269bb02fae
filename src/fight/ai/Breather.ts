// Interval at which an AI thinks. One interval is a beat.
export class Breather {
  private interval: number;
  private runTime: number;
  private count = -1;

  constructor(interval = 0.1) {
    this.interval = interval;
    // The first call returns true.
    this.runTime = interval;
  }

  setInterval(seconds: number): void {
    this.interval = seconds;
  }

  getInterval(): number {
    return this.interval;
  }

  /** Index of the last beat, from 0; -1 before the first. */
  getCount(): number {
    return this.count;
  }

  /** Returns true once per beat. After a long frame, missed beats follow in the next calls. */
  breathe(dt: number): boolean {
    this.runTime += dt;
    if (this.runTime < this.interval) return false;
    this.runTime -= this.interval;
    this.count++;
    return true;
  }
}
