// Shows a picture in its node's box.
import { Component } from '../component';
import type { Visual } from '../node';
import type { Picture } from '../pictures';

/** `simple`: stretched; `sliced`: with fixed corners; `tiled`: repeated; `filled`: only a part is shown. */
export type SpriteMode = 'simple' | 'sliced' | 'tiled' | 'filled';

export type FillKind = 'left' | 'right' | 'top' | 'bottom' | 'clock';

export class Sprite extends Component implements Visual {
  readonly visualKind = 'sprite';
  mode: SpriteMode = 'simple';
  /** For `filled`: the side from which it fills, or clockwise from the top, and the share, 0 to 1. */
  fill: FillKind = 'left';
  filled = 1;
  /** Without colours, for disabled things. */
  grey = false;
  /** Additive blending. */
  add = false;
  private shown: Picture | undefined;
  /** Last picture, kept while `picture` is undefined. */
  private last: Picture | undefined;

  get picture(): Picture | undefined {
    return this.shown;
  }

  /** A node without a size takes the picture's, and then that of each new picture. */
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

  /** Makes the picture as large as fits a box, without distorting it. */
  fit(width: number, height: number): void {
    if (!this.shown) return;
    const scale = Math.min(width / this.shown.width, height / this.shown.height);
    this.node.setSize(this.shown.width * scale, this.shown.height * scale);
  }
}
