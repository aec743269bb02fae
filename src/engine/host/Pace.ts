// Which pictures of the screen the game plays. Always every n-th, so that movement is even at 75, 90 or 144 a second too.

/** So many gaps between two pictures are looked at together. */
const GAPS = 20;

export class Pace {
  private last = 0;
  private played = 0;
  private gaps: number[] = [];
  /** Milliseconds from one picture of the screen to the next; some come late, so the shorter ones count. */
  private gap = 0;

  /** Asked for each picture; `rate` is how many frames a second the game aims at. */
  isDue(now: number, rate: number): boolean {
    this.gaps.push(now - this.last);
    this.last = now;
    if (this.gaps.length === GAPS) {
      this.gap = this.gaps.sort((a, b) => a - b)[GAPS / 4]!;
      this.gaps = [];
    }
    // Rather a little above the rate than below it: 90 a second stay 90.
    const every = this.gap > 0 ? Math.max(1, Math.round(1000 / rate / this.gap - 0.1)) : 1;
    // Time counts, not pictures: after a long frame the next one is due at once.
    if (now - this.played < (every - 0.5) * this.gap) return false;
    this.played = now;
    return true;
  }
}
