// Input mask above everything. Blocks all touches while a panel opens or on request.
import { GlobalEvent } from '../core/GlobalEvent';
import { Component } from '../engine/component';
import { director } from '../engine/director';
import type { Touch } from '../engine/input';
import type { NodeEvent } from '../engine/node';
import { Button } from '../engine/widgets/Button';
import { TOP_ZINDEX } from './layers';

/** From this tap on, each tap cancels one request, in case a mask was never released. */
const TAPS_TO_FREE = 5;

export class TopMask extends Component {
  maskCount = 0;
  clickCount = 0;
  canClickClose = false;

  override onLoad(): void {
    GlobalEvent.on('SHOW_MASK_ALL', this.onShowMask, this);
    GlobalEvent.on('HIDE_MASK_ALL', this.onHideMask, this);
    director.persist(this.node);
    this.node.zIndex = TOP_ZINDEX;
    const button = this.node.get(Button) ?? this.node.add(Button);
    button.press = () => this.onClick();
    this.node.on('TOUCH_START', this.onTouch, this);
    this.maskCount = 0;
    this.hideMask();
  }

  onShowMask(canClickClose = false): void {
    this.canClickClose = canClickClose;
    this.maskCount++;
    this.clickCount = 0;
    this.showMask();
  }

  onHideMask(): void {
    // A mask that the player has tapped away is hidden again by its panel.
    this.maskCount = Math.max(0, this.maskCount - 1);
    if (this.maskCount === 0) this.hideMask();
  }

  showMask(): void {
    this.node.active = true;
  }

  hideMask(): void {
    this.node.active = false;
  }

  /** A player who taps a button too early means the button, also with the next taps. */
  private onTouch({ detail: touch }: NodeEvent<Touch>): void {
    if (touch.firstOn === this.node) touch.firstOn = undefined;
  }

  onClick(): void {
    if (!this.canClickClose) return;
    this.clickCount++;
    if (this.clickCount >= TAPS_TO_FREE) GlobalEvent.emit('HIDE_MASK_ALL');
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }
}
