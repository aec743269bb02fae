// Telegraphs: marks on the ground where an attack will hit. The game sets the size of `spriteNode`, and rotates the
// mark around its origin: the centre of a circle, or the lower left corner of a rectangle.
import type { Range } from '../../../data/cells';
import { type Prefab, picture, prefab } from '../../../engine/bundles';
import { Component, type Need } from '../../../engine/component';
import { Node } from '../../../engine/node';
import { Sprite } from '../../../engine/visuals/Sprite';
import { CircleRangeTip } from '../../../fight/effects/CircleRangeTip';
import type { RangeTip } from '../../../fight/effects/RangeTip';
import { RectRangeTip } from '../../../fight/effects/RectRangeTip';

/** Seconds of one sweep. */
const SWEEP_SECONDS = 0.7;

/** Width of the pale rim around long marks, which announce charging bosses that are wider than the mark. */
const RIM = 40;
const rimWidth = (width: number, height: number): number => (width >= height * 5 ? RIM : 0);

/** Area of a mark with its rim. */
export function withRim(mark: Range): Range {
  if (mark.shape === 'circle') return mark;
  const { x, y, width = 0, height = 0 } = mark;
  const rim = rimWidth(width, height);
  return { ...mark, x: x - rim, y: y - rim, width: width + 2 * rim, height: height + 2 * rim };
}

export interface TipLook {
  shape: 'circle' | 'rect';
  /** `plain`: coloured by the game; `sweep`: fills up repeatedly; `arrows`: also has moving arrows. */
  kind: 'plain' | 'sweep' | 'arrows';
  arrows?: number;
}

export function rangeTip({ shape, kind, arrows = 4 }: TipLook): Prefab {
  const isCircle = shape === 'circle';
  const plain = kind === 'plain';
  return prefab(() => {
    const root = new Node('rangeTip');
    const spriteNode = new Node('spriteNode', { anchorX: isCircle ? 0.5 : 0, anchorY: isCircle ? 0.5 : 0 });
    root.attach(spriteNode);
    root.add<RangeTip>(isCircle ? CircleRangeTip : RectRangeTip, { spriteNode });
    const shown = picture(
      'battleScene',
      isCircle ? `tip/${plain ? 'disc' : 'circle'}` : `tip/${plain ? 'box' : 'strip'}`,
    );
    spriteNode.add(Sprite, { picture: shown, mode: isCircle ? 'simple' : 'sliced' });
    if (plain) return root;
    const sweep = new Node('sweep', { anchorX: isCircle ? 0.5 : 0, anchorY: isCircle ? 0.5 : 0 });
    sweep.add(Sprite, {
      picture: picture('battleScene', isCircle ? 'tip/disc' : 'tip/sweep'),
      mode: isCircle ? 'simple' : 'sliced',
    });
    if (isCircle) sweep.color = 0xff5a3c;
    spriteNode.attach(sweep);
    const arrowNodes = Array.from({ length: kind === 'arrows' ? arrows : 0 }, () => {
      const arrow = new Node('arrow');
      arrow.add(Sprite, { picture: picture('battleScene', 'tip/arrow') });
      spriteNode.attach(arrow);
      return arrow;
    });
    if (isCircle) {
      spriteNode.add(CircleSweep, { sweep, arrowNodes });
      return root;
    }
    const rim = new Node('rim');
    rim.add(Sprite, { picture: picture('battleScene', 'tip/rim'), mode: 'sliced' });
    spriteNode.attach(rim);
    spriteNode.add(RectSweep, { sweep, arrowNodes, rim });
    return root;
  });
}

/** Moves sweep and arrows, and adapts them to the size of the mark. */
abstract class Sweep extends Component {
  sweep!: Need<Node>;
  arrowNodes!: Need<readonly Node[]>;
  private time = 0;

  override animate(dt: number): void {
    this.time = (this.time + dt / SWEEP_SECONDS) % 1;
    this.place(this.time);
  }

  override onPooled(): void {
    this.time = 0;
  }

  /** `progress` of the sweep is between 0 and 1. */
  protected abstract place(progress: number): void;
}

class RectSweep extends Sweep {
  rim!: Need<Node>;

  protected place(progress: number): void {
    const { sweep, arrowNodes, rim } = this;
    const { width, height } = this.node;
    const rimSize = rimWidth(width, height);
    rim.active = rimSize > 0;
    rim.x = width / 2;
    rim.y = height / 2;
    rim.setSize(width + 2 * rimSize, height + 2 * rimSize);
    sweep.setSize(width * Math.min(1, progress * 1.4), height);
    sweep.opacity = 255 * Math.min(1, (1 - progress) * 3);
    arrowNodes.forEach((arrow, i) => {
      const share = (progress + i) / arrowNodes.length;
      arrow.x = width * share;
      arrow.y = height / 2;
      arrow.scale = height / 130;
      arrow.opacity = 255 * Math.sin(share * Math.PI);
    });
  }
}

class CircleSweep extends Sweep {
  protected place(progress: number): void {
    const { sweep, arrowNodes } = this;
    const { width } = this.node;
    const size = width * Math.min(1, progress * 1.3);
    sweep.setSize(size, size);
    sweep.opacity = 150 * Math.min(1, (1 - progress) * 3);
    arrowNodes.forEach((arrow, i) => {
      const angle = (i * 360) / arrowNodes.length + 45;
      const far = width * (0.44 - 0.26 * progress);
      arrow.x = Math.cos((angle * Math.PI) / 180) * far;
      arrow.y = Math.sin((angle * Math.PI) / 180) * far;
      arrow.angle = angle + 180;
      arrow.scale = width / 260;
      arrow.opacity = 255 * Math.sin(progress * Math.PI);
    });
  }
}
