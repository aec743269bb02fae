// A button that offers something for a video asks for one at a time. An answer may never come: whoever opens the panel anew
// may ask again.
export class OneVideo {
  private asked: object | undefined;

  /** Returns what to call once it has been answered; nothing while the last one is still playing. */
  ask(): (() => void) | undefined {
    if (this.asked) return undefined;
    const asked = {};
    this.asked = asked;
    return () => {
      if (this.asked === asked) this.asked = undefined;
    };
  }

  forget(): void {
    this.asked = undefined;
  }
}
