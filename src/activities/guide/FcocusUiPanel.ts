// Highlights a point on the screen with a ring for a moment.
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { DESIGN_WIDTH, screen } from '../../engine/screen';
import { quadIn, stopTweens, tween } from '../../engine/tween';
import { UiComponent } from '../../ui/UiComponent';

const BEAT = 0.7;
const BEATS = 3;
/** Scale; fits a round button. */
const SIZE = 1.3;

export class FcocusUiPanel extends UiComponent {
  RingNode!: Need<Node>;
  private hasPlace = false;

  /** "bottom:360:170": x and y from the lower left corner of the safe area. */
  override onInit({ param }: OpenParams): void {
    const [edge, x, y] = String(param ?? '').split(':');
    this.hasPlace = Boolean(x && y);
    const { height, safe } = screen;
    const from = { top: height / 2 - safe.top, center: 0 }[edge ?? ''] ?? safe.bottom - height / 2;
    Object.assign(this.RingNode, { x: Number(x) - DESIGN_WIDTH / 2, y: from + Number(y), scale: SIZE, opacity: 0 });
  }

  override onOpened(): void {
    if (!this.hasPlace) {
      this.closePanel();
      return;
    }
    const { RingNode } = this;
    stopTweens(RingNode);
    const beats = tween(RingNode);
    for (let i = 0; i < BEATS; i++) {
      beats
        .call(() => Object.assign(RingNode, { scale: SIZE, opacity: 255 }))
        .to(BEAT, { scaleX: SIZE * 1.25, scaleY: SIZE * 1.25, opacity: 0 }, quadIn);
    }
    beats.call(() => this.RingAnimOver()).start();
  }

  RingAnimOver(): void {
    this.closePanel();
  }
}
