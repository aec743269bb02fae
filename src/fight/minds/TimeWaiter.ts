// Holds a mind back for so many of its beats.
export class TimeWaiter {
  private waitTime = 0;
  private callback: (() => void) | undefined;

  /** In place of a wait that is under way, whose callback is forgotten. */
  wait(time: number, callback?: () => void): void {
    this.waitTime = time;
    this.callback = callback;
  }

  /** False already in the step in which the time runs out. */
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
