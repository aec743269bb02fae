// Tap area in the village. Ignores drags, because dragging the map often starts on a house.
import { Component, type Need } from '../../../engine/component';
import type { Touch } from '../../../engine/input';
import type { NodeEvent } from '../../../engine/node';

/** Finger movement, in design units, that still counts as a tap. */
const MAX_TAP_MOVEMENT = 20;

export class UnitInputArea extends Component {
  press!: Need<() => void>;
  private way = 0;

  override onLoad(): void {
    this.node.on('TOUCH_START', this.onBegin, this);
    this.node.on('TOUCH_MOVE', this.onMove, this);
    this.node.on('TOUCH_END', this.onEnd, this);
  }

  private onBegin(): void {
    this.way = 0;
  }

  private onMove({ detail: { x, y, previousX, previousY } }: NodeEvent<Touch>): void {
    this.way += Math.hypot(x - previousX, y - previousY);
  }

  private onEnd(): void {
    if (this.way <= MAX_TAP_MOVEMENT) this.press();
  }
}
