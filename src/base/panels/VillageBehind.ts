// Background of a low panel that leaves the village visible. A touch there reaches the village, and closes the panel.
import { Component, type Need } from '../../engine/component';
import { input, type Touch } from '../../engine/input';
import type { NodeEvent } from '../../engine/node';
import type { UiPanel } from '../../ui/UiPanel';
import { MAX_TAP_MOVEMENT } from '../scene/view/UnitInputArea';

/** Seconds after opening for which touches are ignored: they belong to a quick double tap on the house. */
const IGNORE_TOUCHES = 0.6;

export class VillageBehind extends Component {
  panel!: Need<UiPanel>;
  private age = 0;
  private touch: Touch | undefined;

  override onLoad(): void {
    this.node.on('TOUCH_START', this.onTouch, this);
    input.events.on('move', this.onMove, this);
    input.events.on('end', this.onEnd, this);
  }

  override onEnable(): void {
    this.age = 0;
    this.touch = undefined;
  }

  override update(dt: number): void {
    this.age += dt;
  }

  override onDestroy(): void {
    input.events.offOwner(this);
  }

  private onTouch({ detail: touch }: NodeEvent<Touch>): void {
    if (this.age < IGNORE_TOUCHES) return;
    this.touch = touch;
    input.passOn(touch, this.node);
  }

  /** The village can only be dragged once the panel has closed. */
  private onMove(touches: readonly Touch[]): void {
    const touch = touches.find((one) => one === this.touch);
    if (touch && Math.hypot(touch.x - touch.startX, touch.y - touch.startY) > MAX_TAP_MOVEMENT) this.panel.close();
  }

  /** A tap closes the panel only now; otherwise its own house, which reacts to the end of it, would open it again. */
  private onEnd(touches: readonly Touch[]): void {
    if (this.touch && touches.includes(this.touch)) this.panel.close();
  }
}
