// Hint that hides itself after 3 seconds.
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';

/**
 * The countdown begins in `start`; `hide` then deactivates `thisNode` but does not destroy it.
 */
const SECONDS = 3;

export class BeginTip extends Component {
  thisNode!: Need<Node>;

  override start(): void {
    this.scheduleOnce(this.hide, SECONDS);
  }

  private hide(): void {
    this.thisNode.active = false;
  }
}
