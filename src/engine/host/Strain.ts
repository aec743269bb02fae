// Notices when a device cannot keep up: not a hitch, but frames that come late for seconds.

/** How long it looks, and which part of the frames has to be late. */
const SECONDS = 3;
const MOST = 0.75;
/** So much longer than asked for is late. */
const LATE = 1.4;

export class Strain {
  private time = 0;
  private frames = 0;
  private late = 0;
  /** Seconds a frame, when it was too much last. */
  pace = 0;

  /** Told the length of each frame and how many a second the game aims at; true when it has been too much. */
  isTooMuch(seconds: number, rate: number): boolean {
    this.time += seconds;
    this.frames++;
    if (seconds * rate > LATE) this.late++;
    if (this.time < SECONDS) return false;
    const tooMuch = this.late > this.frames * MOST;
    if (tooMuch) this.pace = this.time / this.frames;
    this.forget();
    return tooMuch;
  }

  /** Begins to look anew: drawing sheets makes frames late on any device. */
  forget(): void {
    this.time = 0;
    this.frames = 0;
    this.late = 0;
  }
}
