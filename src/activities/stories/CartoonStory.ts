// Animated story over the game. Each tap jumps one second ahead. At the end, or when skipped, it fades out.
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { tween } from '../../engine/tween';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';

/**
 * Takes one story from fade-in to removal: `init` hides the content and fades the node in, `tell`
 * starts the clip, and the clip's end or the skip button leads to `fadeOut`, which finishes in
 * `close`. `animState` doubles as the sign that the story is playing, so taps, skips and speed
 * changes do nothing during either fade.
 */
const FADE_SECONDS = 0.1;
const TAP_SECONDS = 1;
const FAST = 3;

export interface CartoonParams {
  closeCallback: (() => void) | undefined;
  canSkip: boolean;
}

export class CartoonStory extends Component {
  /** Its first clip is the story. */
  animation!: Need<ClipPlayer>;
  content!: Need<Node>;
  skipBtn!: Need<Node>;
  closeCallback: (() => void) | undefined;
  canSkip = false;
  /** Only set while the story plays, not during the fades. */
  animState: ClipPlayer | undefined;

  override onLoad(): void {
    this.node.on('TOUCH_START', this.forward, this);
    this.animation.events.on('END', this.fadeOut, this);
  }

  init({ closeCallback, canSkip }: CartoonParams): void {
    this.closeCallback = closeCallback;
    this.canSkip = canSkip;
    this.skipBtn.active = false;
    this.content.active = false;
    this.node.opacity = 0;
    tween(this.node)
      .to(FADE_SECONDS, { opacity: 255 })
      .call(() => this.tell())
      .start();
  }

  private tell(): void {
    this.content.active = true;
    this.skipBtn.active = this.canSkip;
    this.animState = this.animation;
    this.animation.play();
  }

  forward(): void {
    // Plays on from a later position: a tap at 2.4 seconds continues at 3.4.
    this.animState?.play(undefined, { from: this.animState.playedTime + TAP_SECONDS });
  }

  onPressedSkip(): void {
    this.fadeOut();
  }

  speedUp(): void {
    if (this.animState) this.animState.timeScale = FAST;
  }

  resetSpeed(): void {
    if (this.animState) this.animState.timeScale = 1;
  }

  private fadeOut(): void {
    // A skip and the clip's end can both arrive. The first clears `animState`, so the second
    // returns here and only one fade runs.
    if (!this.animState) return;
    this.animState = undefined;
    this.skipBtn.active = false;
    tween(this.node)
      .to(FADE_SECONDS, { opacity: 0 })
      .call(() => this.close())
      .start();
  }

  close(): void {
    const { closeCallback } = this;
    // Cleared before the call, so closing twice can't run the callback twice.
    this.closeCallback = undefined;
    this.node.destroy();
    closeCallback?.();
  }
}
