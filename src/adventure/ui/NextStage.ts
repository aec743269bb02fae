// Light that pulses under the next stage until a stage is selected.
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { StageItem } from './StageItem';

/** Seconds per pulse. */
const BREATH = 1.2;
/** Lowest and highest value during a pulse. */
const RING = [1.04, 1.16] as const;
const GLOW = [170, 200] as const;
const GLOW_OPACITY = [140, 255] as const;
const STANDING = [1, 1.05] as const;

export class NextStage extends Component {
  ring!: Need<Node>;
  /** Round; `GLOW` is its radius. */
  glow!: Need<Node>;
  private stage: StageItem | undefined;
  private time = 0;

  show(stage: StageItem): void {
    // Hiding first puts the previous stage's picture back to scale 1, which would otherwise stay
    // at whatever size the pulse had reached.
    this.hide();
    this.stage = stage;
    this.time = 0;
    Object.assign(this.node, { x: stage.node.x, y: stage.node.y, active: true });
    this.breathe();
  }

  hide(): void {
    // The stage may have been destroyed since it was shown, so its node is touched only while it
    // is valid.
    if (this.stage?.valid) this.stage.standing.scale = 1;
    this.stage = undefined;
    this.node.active = false;
  }

  override update(dt: number): void {
    this.time += dt;
    this.breathe();
  }

  private breathe(): void {
    // Runs smoothly from 0 to 1 and back: 0 at the start, 1 after 0.6 seconds, 0 again after 1.2.
    // At 0.5 the glow has radius 185, so its size is set to 370.
    const full = (1 - Math.cos((this.time * 2 * Math.PI) / BREATH)) / 2;
    const between = ([least, most]: readonly [number, number]) => least + (most - least) * full;
    const { ring, glow, stage } = this;
    ring.scale = between(RING);
    glow.setSize(2 * between(GLOW), 2 * between(GLOW));
    glow.opacity = between(GLOW_OPACITY);
    if (stage?.valid) stage.standing.scale = between(STANDING);
  }
}
