// Background of a low panel that leaves the village visible. A touch there reaches the village, and closes the panel.
import { Component, type Need } from '../../engine/component';
import { input, type Touch } from '../../engine/input';
import type { NodeEvent } from '../../engine/node';
import type { UiPanel } from '../../ui/UiPanel';

/** Seconds after opening for which touches are ignored: they belong to a quick double tap on the house. */
const IGNORE_TOUCHES = 0.6;

export class VillageBehind extends Component {
  panel!: Need<UiPanel>;
  private age = 0;

  override onLoad(): void {
    this.node.on('TOUCH_START', this.onTouch, this);
  }

  override onEnable(): void {
    this.age = 0;
  }

  override update(dt: number): void {
    this.age += dt;
  }

  private onTouch({ detail: touch }: NodeEvent<Touch>): void {
    if (this.age < IGNORE_TOUCHES) return;
    input.passOn(touch, this.node);
    this.panel.close();
  }
}
