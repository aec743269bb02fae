// Effects on a whole subtree, and the spotlight of the guide.
import { Component } from '../component';
import type { Point, Visual } from '../node';

/** Changes how a node and everything below it is drawn. */
export interface PictureEffect {
  readonly kind: 'grey' | 'radialBlur';
  /** 0 to 1 for grey; for the blur, how far the picture is stretched outwards. */
  strength: number;
  /** Centre of the blur, as fractions of the screen from the lower left. */
  center?: Point;
}

declare module '../node' {
  interface Node {
    effect?: PictureEffect | undefined;
  }
}

/** Covers its node's box with the node's colour, except for a round hole with a soft edge. */
export class Spotlight extends Component implements Visual {
  readonly visualKind = 'spotlight';
  /** In node space. */
  centerX = 0;
  centerY = 0;
  radius = 100;
  /** Width of the soft edge. */
  soft = 30;
  /** Opacity outside the hole, 0 to 1. */
  strength = 0.6;

  override onLoad(): void {
    this.node.visual = this;
  }
}
