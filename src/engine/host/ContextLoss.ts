// Handles a lost WebGL context: the game pauses, and after 5 s offers a restart.
import { offerRestart } from './offerRestart';

/** Milliseconds until the offer; time in the background doesn't count. */
const PATIENCE = 5000;
/** Milliseconds. A longer gap between frames is time in the background. */
const LONGEST_GAP = 200;
const WHY = '游戏画面暂时丢失，正在恢复。也可以重新开始。';

export class ContextLoss {
  private last: number | undefined;
  private waited = 0;
  private withdrawOffer: (() => void) | undefined;

  constructor(private readonly canvas: HTMLCanvasElement) {}

  /** Called for every screen refresh; `away` is true while the context is lost. Returns `away`. */
  update(away: boolean, now: number): boolean {
    if (away) this.wait(now);
    else if (this.last !== undefined) this.end();
    return away;
  }

  private wait(now: number): void {
    // Browsers draw an error symbol in place of the canvas. While hidden, it also gets no touches.
    this.canvas.style.visibility = 'hidden';
    this.waited += Math.min(now - (this.last ?? now), LONGEST_GAP);
    this.last = now;
    if (this.waited >= PATIENCE) this.withdrawOffer ??= offerRestart(WHY);
  }

  private end(): void {
    this.canvas.style.visibility = '';
    this.last = undefined;
    this.waited = 0;
    this.withdrawOffer?.();
    this.withdrawOffer = undefined;
  }
}
