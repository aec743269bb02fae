// Lies over everything and takes every touch while a panel is on its way, or while somebody else asks for it.
import { GlobalEvent } from '../core/GlobalEvent';
import { Component } from '../engine/component';
import { director } from '../engine/director';
import type { Touch } from '../engine/input';
import type { NodeEvent } from '../engine/node';
import { Button } from '../engine/widgets/Button';
import { TOP_ZINDEX } from './layers';

/** From this tap on each one takes one request back: the way out of a mask that somebody forgot. */
const TAPS_TO_FREE = 5;

export class TopMask extends Component {
  /** Below 0 after more hiding than showing: the next ones to show are swallowed. */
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
    button.isAnywhere = true;
    this.node.on('TOUCH_START', this.onTouch, this);
    this.maskCount = 0;
    this.hideMask();
  }

  onShowMask(canClickClose = false): void {
    this.canClickClose = canClickClose;
    this.maskCount++;
    if (this.maskCount <= 0) return;
    this.clickCount = 0;
    this.showMask();
  }

  onHideMask(): void {
    this.maskCount--;
    if (this.maskCount <= 0) this.hideMask();
  }

  showMask(): void {
    this.node.active = true;
  }

  hideMask(): void {
    this.node.active = false;
  }

  /** Who taps too soon means what comes next. */
  private onTouch({ detail: touch }: NodeEvent<Touch>): void {
    if (!touch.isStray) touch.aim = undefined;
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
