// Goes through the node tree and draws everything visible. Keeps no copy of the tree, so there is nothing to update.
import type { Component } from '../component';
import type { Node, Visual } from '../node';
import type { PictureEffect } from '../visuals/effects';
import { clipOf } from './clip';
import { drawAfterimage, drawFigure } from './drawFigure';
import { drawParticles } from './drawParticles';
import { drawFill, drawShape } from './drawShape';
import { drawSpotlight } from './drawSpotlight';
import { drawSprite } from './drawSprite';
import { drawText } from './drawText';
import type { Pen } from './Pen';
import { multiplyTransforms, newTransform, type QuadBatch, type Transform } from './QuadBatch';

/**
 * `visual` is `any` because each function takes its own kind of visual; only the key in `DRAW`
 * ties the two together.
 */
type Draw = (visual: any, node: Node, pen: Pen) => void;

const DRAW: Readonly<Record<string, Draw>> = {
  sprite: drawSprite,
  label: drawText,
  figure: drawFigure,
  afterimage: drawAfterimage,
  particles: drawParticles,
  shape: drawShape,
  fill: drawFill,
  spotlight: drawSpotlight,
};

/** Draws a subtree off-screen, then back with its effect. */
export interface Blur {
  beginBlur(): void;
  endBlur(effect: PictureEffect): void;
}

/**
 * Clips and grey live on the shared pen: `walk` changes them on the way down and restores them on
 * the way up, so siblings don't affect each other.
 */
export class TreeRenderer {
  /** Number of visuals drawn. */
  views = 0;
  /** One transform for each level of the tree. */
  private readonly transforms: Transform[] = [newTransform()];
  /**
   * Scratch for a node's local matrix, overwritten by every call of `transformOf`.
   */
  private readonly own = new Float64Array(6);

  constructor(
    protected readonly pen: Pen,
    private readonly blur: Blur,
  ) {}

  draw(root: Node): void {
    this.views = 0;
    // Reset here too, since an exception in the middle of a walk skips the restoring steps.
    this.pen.grey = 0;
    this.pen.quads.clips = [];
    this.walk(root, 0, 1);
    this.pen.quads.flush();
  }

  protected show(visual: Visual, node: Node): void {
    DRAW[visual.visualKind]?.(visual, node, this.pen);
  }

  private walk(node: Node, depth: number, above: number): void {
    // Opacities multiply down the tree: 51 of 255 under a parent at 0.5 gives 0.1. At 0 the whole
    // subtree is skipped.
    const opacity = (above * node.opacity) / 255;
    if (!node.active || opacity <= 0) return;
    const visual = node.visual as (Visual & Component) | undefined;
    const children = node.drawOrder;
    if (!visual && children.length === 0) return;
    const transform = this.transformOf(node, depth);
    const { pen, blur } = this;
    const { quads } = pen;
    const { mask, effect } = node;
    // An inverted mask shows what lies outside its box, so a hidden box proves nothing there.
    // Returning before the push keeps the clips balanced.
    if (mask && !mask.inverted && isHidden(node, transform, quads)) return;
    const { grey } = pen;
    if (mask) quads.clips.push(clipOf(node, transform, mask.inverted));
    // Nested grey doesn't add up: 0.3 inside 0.8 stays 0.8.
    if (effect?.kind === 'grey') pen.grey = Math.max(grey, effect.strength);
    const blurs = effect?.kind === 'radialBlur' && effect.strength > 0;
    if (blurs) blur.beginBlur();

    if (visual?.enabled) {
      pen.transform = transform;
      pen.opacity = opacity;
      this.views++;
      this.show(visual, node);
    }
    // After the node's own visual, so children lie over it. A disabled visual doesn't hide them.
    for (let i = 0; i < children.length; i++) this.walk(children[i]!, depth + 1, opacity);

    if (blurs) blur.endBlur(effect);
    pen.grey = grey;
    if (mask) quads.clips.pop();
  }

  /**
   * A node at depth d reads its parent's slot d and writes slot d + 1. Siblings reuse that slot,
   * so the result holds only until the next node of the same level.
   */
  private transformOf(node: Node, depth: number): Transform {
    const { own, transforms } = this;
    transforms[depth + 1] ??= newTransform();
    const transform = transforms[depth + 1]!;
    const { scaleX, scaleY, angle } = node;
    if (angle === 0) {
      own[0] = scaleX;
      own[1] = 0;
      own[2] = 0;
      own[3] = scaleY;
    } else {
      const radians = (angle * Math.PI) / 180;
      const cos = Math.cos(radians);
      const sin = Math.sin(radians);
      own[0] = cos * scaleX;
      own[1] = sin * scaleX;
      own[2] = -sin * scaleY;
      own[3] = cos * scaleY;
    }
    own[4] = node.x;
    own[5] = node.y;
    multiplyTransforms(transforms[depth]!, own, 0, transform);
    // Overwrites all six numbers in the same slot, so children inherit the camera's transform.
    if (node.camera) see(node, transform);
    return transform;
  }
}

/**
 * Tests the node's box around its origin: width 100 with `anchorX` 0.25 spans -25 to 75.
 */
function isHidden({ anchorX, anchorY, width, height }: Node, transform: Transform, quads: QuadBatch): boolean {
  return quads.hides(transform, -anchorX * width, (1 - anchorX) * width, -anchorY * height, (1 - anchorY) * height);
}

/** Applies a camera, which ignores the transforms of the nodes above. */
function see(node: Node, transform: Transform): void {
  // Three probed points give the matrix: with the origin at (10, 20) and `right` at (12, 20), the
  // x axis is (2, 0).
  const zero = node.toScreen();
  const right = node.toScreen({ x: 1, y: 0 });
  const up = node.toScreen({ x: 0, y: 1 });
  transform[0] = right.x - zero.x;
  transform[1] = right.y - zero.y;
  transform[2] = up.x - zero.x;
  transform[3] = up.y - zero.y;
  transform[4] = zero.x;
  transform[5] = zero.y;
}
