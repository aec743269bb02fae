// Keeps a panel's frame as high as the screen has room for, so that its close button can always be reached.
import { Component } from '../../engine/component';
import { screen } from '../../engine/screen';

/** For what leans over the frame's edges, and some air. */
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
