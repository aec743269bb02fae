// Bar of activity buttons that folds down to the first few.
import { Define } from '../../../core/Define';
import { Component, type Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { quadOut, stopTweens, tween } from '../../../engine/tween';
import { UiMgr } from '../../../ui/UiMgr';

/** Distance of the fold button from the end of the bar. */
const BEHIND = 50;

export class ActivityMgr extends Component {
  /** Contains the buttons; its width is that of the open bar. */
  childLayout!: Need<Node>;
  foldBtn!: Need<Node>;
  /** Clips the bar; anchored on the left. */
  mask!: Need<Node>;
  arrowBg!: Need<Node>;
  /** Despite its name: true while the bar is open. */
  fold = true;
  minX = 240;
  openTime = 0.3;
  foldTime = 0.3;

  override onEnable(): void {
    this.childLayout.on('SIZE_CHANGED', this.updateFoldStyle, this);
    this.updateFoldStyle();
  }

  override onDisable(): void {
    this.childLayout.offOwner(this);
  }

  private updateFoldStyle(): void {
    this.fold = false;
    this.foldEffect();
  }

  onProgressFold(): void {
    this.fold = !this.fold;
    if (this.fold) this.openEffect();
    else this.foldEffect();
  }

  foldEffect(): void {
    this.slide(this.minX, this.foldTime);
    this.arrowBg.scaleX = -1;
  }

  openEffect(): void {
    this.slide(this.childLayout.width, this.openTime);
    this.arrowBg.scaleX = 1;
  }

  private slide(width: number, seconds: number): void {
    for (const node of [this.mask, this.foldBtn]) stopTweens(node);
    tween(this.mask).to(seconds, { width }, quadOut).start();
    tween(this.foldBtn)
      .to(seconds, { x: width + BEHIND, y: 0 }, quadOut)
      .start();
  }

  onPressedSignInBtn(): void {
    this.open('DailySignInPanel');
  }

  onPressedDailyTaskBtn(): void {
    this.open('DailyTaskPanel');
  }

  onPressedShopBtn(): void {
    this.open('ShopPanel');
  }

  private open(panel: string): void {
    UiMgr.openPanel(panel, { zIndex: Define.UI_MAX_ZINDEX });
  }
}
