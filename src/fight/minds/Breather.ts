// The beat at which a mind thinks: not in each frame.
export class Breather {
  private interval: number;
  private runTime: number;
  private count = -1;

  constructor(interval = 0.1) {
    this.interval = interval;
    // The first frame is a beat.
    this.runTime = interval;
  }

  setInterval(seconds: number): void {
    this.interval = seconds;
  }

  getInterval(): number {
    return this.interval;
  }

  /** Number of the last beat, from 0. */
  getCount(): number {
    return this.count;
  }

  /** True when a beat falls; after a long frame the beats that were missed follow one by one. */
  breathe(dt: number): boolean {
    this.runTime += dt;
    if (this.runTime < this.interval) return false;
    this.runTime -= this.interval;
    this.count++;
    return true;
  }
}
