// Node that can be pressed. Its creator defines how it looks when pressed or disabled.
import { Component } from '../component';
import { BlockTouches, type Touch } from '../input';
import { attempt } from '../log';
import type { NodeEvent } from '../node';

export interface ButtonLook {
  pressed: boolean;
  interactable: boolean;
}

export class Button extends Component {
  press: (() => void) | undefined;
  look: ((state: ButtonLook) => void) | undefined;
  /**
   * Ignores quick taps that began on something else, as when the button has just appeared there. For buttons that spend
   * gems or start a video.
   */
  isGuarded = false;
  private usable = true;
  private held: Touch | undefined;

  /** If false, the button stays visible and takes touches, but does nothing. */
  get interactable(): boolean {
    return this.usable;
  }

  set interactable(usable: boolean) {
    if (usable === this.usable) return;
    this.usable = usable;
    this.show();
  }

  override onLoad(): void {
    this.node.on('TOUCH_START', this.onTouchStart, this);
    this.node.on('TOUCH_END', this.onTouchEnd, this);
    this.node.on('TOUCH_CANCEL', this.onTouchCancel, this);
    this.show();
  }

  override onDisable(): void {
    this.release();
  }

  /** Acts as if the button had been tapped. */
  click(): void {
    if (!this.usable) return;
    if (this.press) attempt(this.press);
  }

  private onTouchStart({ detail: touch }: NodeEvent<Touch>): void {
    // Another listener may have passed the touch on.
    const isPassedOn = !touch.holders.includes(this.node);
    if (this.held || isPassedOn || (this.isGuarded && !this.isMeant(touch))) return;
    this.held = touch;
    this.show();
  }

  /** Whether quick taps began on this button, or just beside it, where nothing reacts. */
  private isMeant({ firstOn }: Touch): boolean {
    const isBackground = firstOn?.running && firstOn.get(BlockTouches) && !firstOn.get(Button);
    return !!isBackground || !!firstOn?.isBelow(this.node);
  }

  private onTouchEnd({ detail: touch }: NodeEvent<Touch>): void {
    if (this.held !== touch) return;
    this.release();
    this.click();
  }

  private onTouchCancel({ detail: touch }: NodeEvent<Touch>): void {
    if (this.held === touch) this.release();
  }

  private release(): void {
    if (!this.held) return;
    this.held = undefined;
    this.show();
  }

  private show(): void {
    this.look?.({ pressed: this.held !== undefined && this.usable, interactable: this.usable });
  }
}
