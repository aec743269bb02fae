// Tap area in the village. Ignores drags, because dragging the map often starts on a house.
import { Component, type Need } from '../../../engine/component';
import { input, type Touch } from '../../../engine/input';
import type { NodeEvent } from '../../../engine/node';

/** Finger movement that still counts as a tap, in design units: about 20 pixels on a phone. */
export const MAX_TAP_MOVEMENT = 36;

export class UnitInputArea extends Component {
  press!: Need<() => void>;
  private touch: Touch | undefined;
  private way = 0;

  override onLoad(): void {
    this.node.on('TOUCH_START', this.onBegin, this);
    this.node.on('TOUCH_MOVE', this.onMove, this);
    // Not `TOUCH_END`: the camera may have moved the house away from under the finger.
    input.events.on('end', this.onEnd, this);
  }

  override onDestroy(): void {
    input.events.offOwner(this);
  }

  private onBegin({ detail: touch }: NodeEvent<Touch>): void {
    this.touch = touch;
    this.way = 0;
  }

  private onMove({ detail: { x, y, previousX, previousY } }: NodeEvent<Touch>): void {
    this.way += Math.hypot(x - previousX, y - previousY);
  }

  private onEnd(touches: readonly Touch[]): void {
    if (!this.touch || !touches.includes(this.touch)) return;
    this.touch = undefined;
    if (this.way <= MAX_TAP_MOVEMENT && this.running) this.press();
  }
}
