// Shows a progress from 0 to 1 as the width of a bar, or as the filled part of a sprite.
import { Component, type Need } from '../component';
import type { Node } from '../node';
import { Sprite } from '../visuals/Sprite';

export class ProgressBar extends Component {
  bar!: Need<Node>;
  /** Minimum width that keeps the bar's round ends; at 0 progress the bar is hidden. */
  least = 0;
  private share = 1;
  private whole = 0;

  /** Width of the bar when full; by default its initial width. */
  get full(): number {
    return this.whole;
  }

  set full(width: number) {
    this.whole = width;
    if (this.bar) this.show();
  }

  get progress(): number {
    return this.share;
  }

  set progress(progress: number) {
    this.share = Math.min(1, Math.max(0, progress || 0));
    if (this.bar) this.show();
  }

  override onLoad(): void {
    this.full ||= this.bar.width;
    this.show();
  }

  private show(): void {
    const { bar, share } = this;
    const sprite = bar.get(Sprite);
    if (sprite?.mode === 'filled') {
      sprite.filled = share;
      return;
    }
    if (!this.full) return;
    bar.active = share > 0;
    bar.width = Math.max(this.least, this.full * share);
  }
}
