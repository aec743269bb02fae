// Makes an AI wait for a number of beats.
export class TimeWaiter {
  private waitTime = 0;
  private callback: (() => void) | undefined;

  /** Replaces a running wait; its callback isn't called. */
  wait(time: number, callback?: () => void): void {
    this.waitTime = time;
    this.callback = callback;
  }

  /** Returns false already in the step in which the time runs out. */
  isNeedWait(step: number): boolean {
    if (this.waitTime <= 0) return false;
    this.waitTime -= step;
    if (this.waitTime > 0) return true;
    const { callback } = this;
    this.callback = undefined;
    callback?.();
    return false;
  }
}
