// Collect bubble above a worker. It bursts when tapped.
import { Component, type Need } from '../../../engine/component';
import type { ClipPlayer } from '../../../engine/widgets/ClipPlayer';

export class UnitTipAnimBtn extends Component {
  anim!: Need<ClipPlayer>;
  idleAnim = '';
  /** If empty, the bubble disappears at once. */
  clickAnim = '';
  private clickCallback: (() => void) | undefined;
  isClicked = false;

  init({ clickCallback }: { clickCallback: () => void }): void {
    this.clickCallback = clickCallback;
    if (this.idleAnim) this.anim.play(this.idleAnim);
  }

  onclickBtn(): void {
    if (this.isClicked) return;
    this.isClicked = true;
    this.clickCallback?.();
    if (!this.clickAnim) {
      this.node.destroy();
      return;
    }
    this.anim.events.on('END', () => this.node.destroy(), this);
    this.anim.play(this.clickAnim);
  }
}
