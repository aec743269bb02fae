// Lowers the resolution once when frames are late for several seconds, not just in single hitches. Restores it if
// frames don't get faster: then something else slows them, such as a power-saving mode.

/** Length of a measurement, and the share of late frames from which the device is too slow. */
const SECONDS = 3;
const MAX_LATE_SHARE = 0.75;
/** A frame is late when it takes this many times its target length. */
const LATE = 1.4;
/** With fewer pixels, frames must take less than this share of the time before. */
const GAIN = 0.95;

export class ResolutionControl {
  private time = 0;
  private frames = 0;
  private late = 0;
  /** Seconds per frame before the resolution was lowered. */
  private before: number | undefined;
  private isSettled = false;

  /** Called every frame with its length and the target frame rate. Returns how the resolution should change. */
  judge(seconds: number, rate: number): 'softer' | 'sharper' | undefined {
    this.time += seconds;
    this.frames++;
    if (seconds * rate > LATE) this.late++;
    if (this.isSettled || this.time < SECONDS) return undefined;
    const pace = this.time / this.frames;
    const isTooMuch = this.late > this.frames * MAX_LATE_SHARE;
    this.reset();
    if (this.before === undefined) {
      if (isTooMuch) this.before = pace;
      return isTooMuch ? 'softer' : undefined;
    }
    // Only the first measurement counts, because later ones see other scenes.
    this.isSettled = true;
    return isTooMuch && pace > GAIN * this.before ? 'sharper' : undefined;
  }

  /** Restarts the measurement. Needed after drawing sheets, which delays frames on any device. */
  reset(): void {
    this.time = 0;
    this.frames = 0;
    this.late = 0;
  }
}
