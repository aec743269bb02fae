// Countdown panel that replaces a reward video. Closing it after the countdown grants the reward.
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { RewardCallbacks } from '../../ui/rewards/RewardCallbacks';
import { UiComponent } from '../../ui/UiComponent';

const SECONDS = 30;

export class VideoAdSimulator extends UiComponent {
  timerLabel!: Need<Label>;
  callbackObj: RewardCallbacks | undefined;
  private left = 0;

  get countDownTimer(): number {
    return this.left;
  }

  /**
   * Each change goes through this setter, so the label can't fall behind the counter.
   */
  set countDownTimer(seconds: number) {
    this.left = seconds;
    this.updateTimerLabel();
  }

  override onInit(params: OpenParams): void {
    this.callbackObj = params.callbackObj as RewardCallbacks | undefined;
    this.countDownTimer = SECONDS;
  }

  /**
   * Stops once the counter reaches zero or just below it; the last step can overshoot by less than
   * one `dt`.
   */
  override update(dt: number): void {
    if (this.countDownTimer > 0) this.countDownTimer -= dt;
  }

  updateTimerLabel(): void {
    // Rounds up, so 0.2 s left still reads "1S" and "0S" appears only when the reward is due.
    // `Math.max` hides the overshoot below zero.
    this.timerLabel.text = `${Math.max(0, Math.ceil(this.countDownTimer))}S`;
  }

  /**
   * The counter alone decides the outcome, so `onInit` has to reset it whenever the panel opens
   * again.
   */
  override onClosed(): void {
    if (this.countDownTimer > 0) this.callbackObj?.fail?.('视频未看完');
    else this.callbackObj?.success?.();
  }
}
