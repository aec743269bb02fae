// Shows a picture in its node's box.
import { Component } from '../component';
import type { Visual } from '../node';
import type { Picture } from '../pictures';

/** `simple` stretches, `sliced` keeps the corners, `tiled` repeats, `filled` shows a share of it. */
export type SpriteMode = 'simple' | 'sliced' | 'tiled' | 'filled';

export type FillKind = 'left' | 'right' | 'top' | 'bottom' | 'clock';

export class Sprite extends Component implements Visual {
  readonly visualKind = 'sprite';
  mode: SpriteMode = 'simple';
  /** For `filled`: from which side, or clockwise from the top; and how much, 0 to 1. */
  fill: FillKind = 'left';
  filled = 1;
  /** Without its colours, as what cannot be used now. */
  grey = false;
  /** Its light is added to what lies behind. */
  add = false;
  private shown: Picture | undefined;
  /** The last picture there was. */
  private last: Picture | undefined;

  get picture(): Picture | undefined {
    return this.shown;
  }

  /** A node without a size of its own takes the picture's, and the next one's. */
  set picture(picture: Picture | undefined) {
    const { node, last } = this;
    this.shown = picture;
    if (!picture) return;
    this.last = picture;
    const followed = last && node.width === last.width && node.height === last.height;
    if (followed || (node.width === 0 && node.height === 0)) node.setSize(picture.width, picture.height);
  }

  override onLoad(): void {
    this.node.visual = this;
  }

  /** As large as it can be in a box without changing its shape. */
  fit(width: number, height: number): void {
    if (!this.shown) return;
    const scale = Math.min(width / this.shown.width, height / this.shown.height);
    this.node.setSize(this.shown.width * scale, this.shown.height * scale);
  }
}
