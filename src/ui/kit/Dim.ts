// Dark background behind a panel. Covers the screen and fades in and out.
import { Component } from '../../engine/component';
import { screen } from '../../engine/screen';
import { UiPanel } from '../UiPanel';

const SECONDS = 0.15;

export class Dim extends Component {
  /**
   * Opacity on a scale to 255, so 153 is 60 percent.
   */
  darkest = 153;

  override onEnable(): void {
    // Each time it is enabled, the fade starts again from clear.
    this.node.opacity = 0;
    this.follow();
    screen.events.on('RESIZED', this.follow, this);
  }

  override onDisable(): void {
    screen.events.offOwner(this);
  }

  override update(dt: number): void {
    const { node, darkest } = this;
    // The speed follows from `darkest`: at 60 frames a second, 153 / 0.15 / 60 = 17 per frame,
    // nine frames in all.
    const step = (darkest / SECONDS) * dt;
    const panel = node.parent?.get(UiPanel);
    node.opacity =
      panel?.isClosing || panel?.isFrameHidden
        ? Math.max(0, node.opacity - step)
        : Math.min(darkest, node.opacity + step);
  }

  private follow(): void {
    this.node.setSize(screen.width, screen.height);
  }
}
