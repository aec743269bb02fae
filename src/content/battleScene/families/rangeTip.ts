// Telegraphs: marks on the ground where an attack will hit. The game sets the size of `spriteNode` and rotates the
// whole mark, so a rectangle begins at the lower left of its picture.
import { type Prefab, picture, prefab } from '../../../engine/bundles';
import { Component, type Need } from '../../../engine/component';
import { Node } from '../../../engine/node';
import { Sprite } from '../../../engine/visuals/Sprite';
import { CircleRangeTip } from '../../../fight/effects/CircleRangeTip';
import type { RangeTip } from '../../../fight/effects/RangeTip';
import { RectRangeTip } from '../../../fight/effects/RectRangeTip';

/** Seconds of one sweep. */
const ROUND = 0.7;

/** Long lanes are for charging bosses, who are wider than the lane. A pale rim shows how far they reach. */
const RIM = 40;
export const rimOf = (width: number, height: number): number => (width >= height * 5 ? RIM : 0);

export interface TipLook {
  shape: 'circle' | 'rect';
  /** `plain` gets its colour from the game; `sweep` fills up repeatedly; `arrows` adds moving arrows. */
  kind: 'plain' | 'sweep' | 'arrows';
  arrows?: number;
}

export function rangeTip({ shape, kind, arrows = 4 }: TipLook): Prefab {
  const round = shape === 'circle';
  const plain = kind === 'plain';
  return prefab(() => {
    const root = new Node('rangeTip');
    const spriteNode = new Node('spriteNode', { anchorX: round ? 0.5 : 0, anchorY: round ? 0.5 : 0 });
    root.attach(spriteNode);
    root.add<RangeTip>(round ? CircleRangeTip : RectRangeTip, { spriteNode });
    const shown = picture('battleScene', round ? `tip/${plain ? 'disc' : 'circle'}` : `tip/${plain ? 'box' : 'strip'}`);
    spriteNode.add(Sprite, { picture: shown, mode: round ? 'simple' : 'sliced' });
    if (plain) return root;
    const sweep = new Node('sweep', { anchorX: round ? 0.5 : 0, anchorY: round ? 0.5 : 0 });
    sweep.add(Sprite, {
      picture: picture('battleScene', round ? 'tip/disc' : 'tip/sweep'),
      mode: round ? 'simple' : 'sliced',
    });
    if (round) sweep.color = 0xff5a3c;
    spriteNode.attach(sweep);
    const marks = Array.from({ length: kind === 'arrows' ? arrows : 0 }, () => {
      const arrow = new Node('arrow');
      arrow.add(Sprite, { picture: picture('battleScene', 'tip/arrow') });
      spriteNode.attach(arrow);
      return arrow;
    });
    if (round) {
      spriteNode.add(ClosingIn, { sweep, marks });
      return root;
    }
    const rim = new Node('rim');
    rim.add(Sprite, { picture: picture('battleScene', 'tip/rim'), mode: 'sliced' });
    spriteNode.attach(rim);
    spriteNode.add(RunningOn, { sweep, marks, rim });
    return root;
  });
}

/** Moves sweep and arrows within the current size of the telegraph. */
abstract class Running extends Component {
  sweep!: Need<Node>;
  marks!: Need<readonly Node[]>;
  private time = 0;

  override animate(dt: number): void {
    this.time = (this.time + dt / ROUND) % 1;
    this.place(this.time);
  }

  override onPooled(): void {
    this.time = 0;
  }

  /** `way`: progress of the round, 0 to 1. */
  protected abstract place(way: number): void;
}

class RunningOn extends Running {
  rim!: Need<Node>;

  protected place(way: number): void {
    const { sweep, marks, rim } = this;
    const { width, height } = this.node;
    const wider = rimOf(width, height);
    rim.active = wider > 0;
    rim.x = width / 2;
    rim.y = height / 2;
    rim.setSize(width + 2 * wider, height + 2 * wider);
    sweep.setSize(width * Math.min(1, way * 1.4), height);
    sweep.opacity = 255 * Math.min(1, (1 - way) * 3);
    marks.forEach((mark, i) => {
      const share = (way + i) / marks.length;
      mark.x = width * share;
      mark.y = height / 2;
      mark.scale = height / 130;
      mark.opacity = 255 * Math.sin(share * Math.PI);
    });
  }
}

class ClosingIn extends Running {
  protected place(way: number): void {
    const { sweep, marks } = this;
    const { width } = this.node;
    const size = width * Math.min(1, way * 1.3);
    sweep.setSize(size, size);
    sweep.opacity = 150 * Math.min(1, (1 - way) * 3);
    marks.forEach((mark, i) => {
      const angle = (i * 360) / marks.length + 45;
      const far = width * (0.44 - 0.26 * way);
      mark.x = Math.cos((angle * Math.PI) / 180) * far;
      mark.y = Math.sin((angle * Math.PI) / 180) * far;
      mark.angle = angle + 180;
      mark.scale = width / 260;
      mark.opacity = 255 * Math.sin(way * Math.PI);
    });
  }
}
