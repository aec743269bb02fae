// Fits a panel's frame to the height of the screen, so that its close button stays reachable.
import { Component } from '../../engine/component';
import { screen } from '../../engine/screen';

/** Room for decorations on the frame's edges, plus some padding. */
const MARGIN = 100;

export function fullHeight(): number {
  const { top, bottom } = screen.safe;
  return screen.height - 2 * (MARGIN + Math.max(top, bottom));
}

export class FullHeight extends Component {
  override onEnable(): void {
    screen.events.on('RESIZED', this.follow, this);
    this.follow();
  }

  override onDisable(): void {
    screen.events.offOwner(this);
  }

  private follow(): void {
    this.node.height = fullHeight();
  }
}
