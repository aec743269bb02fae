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
  /** Seconds a frame, in the last look; none before the first has ended. */
  pace = 0;

  /** Told the length of each frame and how many a second the game aims at; whether it has been too much, once it has looked for long enough. */
  isTooMuch(seconds: number, rate: number): boolean | undefined {
    this.time += seconds;
    this.frames++;
    if (seconds * rate > LATE) this.late++;
    if (this.time < SECONDS) return undefined;
    const tooMuch = this.late > this.frames * MOST;
    this.pace = this.time / this.frames;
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
