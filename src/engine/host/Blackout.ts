// Phones take the graphics away from a page now and then, and mostly give them back. Meanwhile the game stands still,
// and when it lasts, the player may start it anew.
import { offerRestart } from './offerRestart';

/** Milliseconds, counted only while the page is looked at. */
const PATIENCE = 5000;
/** A longer gap is time in the background. */
const LONGEST_GAP = 200;
const WHY = '游戏画面暂时丢失，正在恢复。也可以重新开始。';

export class Blackout {
  private last: number | undefined;
  private waited = 0;
  private takeOfferBack: (() => void) | undefined;

  constructor(private readonly canvas: HTMLCanvasElement) {}

  /** Told for each picture of the screen whether the graphics are away; answers the same. */
  lasts(away: boolean, now: number): boolean {
    if (away) this.wait(now);
    else if (this.last !== undefined) this.end();
    return away;
  }

  private wait(now: number): void {
    // Takes no touches either, and browsers draw a broken thing in its place.
    this.canvas.style.visibility = 'hidden';
    this.waited += Math.min(now - (this.last ?? now), LONGEST_GAP);
    this.last = now;
    if (this.waited >= PATIENCE) this.takeOfferBack ??= offerRestart(WHY);
  }

  private end(): void {
    this.canvas.style.visibility = '';
    this.last = undefined;
    this.waited = 0;
    this.takeOfferBack?.();
    this.takeOfferBack = undefined;
  }
}
