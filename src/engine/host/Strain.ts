// Notices when a device cannot keep up: not a hitch, but frames that come late for seconds. Then fewer pixels are tried,
// once. Where they bring no faster frames something else holds these, such as a phone that saves power, and the picture
// gets its pixels back.

/** How long it looks, and which part of the frames has to be late. */
const SECONDS = 3;
const MOST = 0.75;
/** So much longer than asked for is late. */
const LATE = 1.4;
/** With fewer pixels a frame has to take less than this share of what it took before. */
const GAIN = 0.95;

export class Strain {
  private time = 0;
  private frames = 0;
  private late = 0;
  /** Seconds a frame, when that was too much. */
  private before: number | undefined;
  private isSettled = false;

  /** Told the length of each frame and how many a second the game aims at; answers when the picture should change. */
  judge(seconds: number, rate: number): 'softer' | 'sharper' | undefined {
    this.time += seconds;
    this.frames++;
    if (seconds * rate > LATE) this.late++;
    if (this.isSettled || this.time < SECONDS) return undefined;
    const pace = this.time / this.frames;
    const isTooMuch = this.late > this.frames * MOST;
    this.forget();
    if (this.before === undefined) {
      if (isTooMuch) this.before = pace;
      return isTooMuch ? 'softer' : undefined;
    }
    // Only the first look tells: later ones see other scenes.
    this.isSettled = true;
    return isTooMuch && pace > GAIN * this.before ? 'sharper' : undefined;
  }

  /** Begins to look anew: drawing sheets makes frames late on any device. */
  forget(): void {
    this.time = 0;
    this.frames = 0;
    this.late = 0;
  }
}
