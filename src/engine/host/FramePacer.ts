// Decides which screen refreshes run a game frame: always every n-th, so that movement is even at 75, 90 or 144 Hz too.

/** Number of refreshes per measurement. */
const GAPS = 20;

export class FramePacer {
  private last = 0;
  private played = 0;
  private gaps: number[] = [];
  /** Milliseconds between two refreshes. Some come late, so the lower quartile counts. */
  private gap = 0;

  /** Called for every refresh; `rate` is the target frame rate. */
  isDue(now: number, rate: number): boolean {
    this.gaps.push(now - this.last);
    this.last = now;
    if (this.gaps.length === GAPS) {
      this.gap = this.gaps.sort((a, b) => a - b)[GAPS / 4]!;
      this.gaps = [];
    }
    // Rounds towards the higher frame rate: at 90 Hz the game runs at 90, not 45.
    const every = this.gap > 0 ? Math.max(1, Math.round(1000 / rate / this.gap - 0.1)) : 1;
    // Compares times instead of counting refreshes, so that the next frame follows a long one at once.
    if (now - this.played < (every - 0.5) * this.gap) return false;
    this.played = now;
    return true;
  }
}
