// Moves a progress bar smoothly, for progress that updates only once per second.
import { Component, type Need } from '../../engine/component';
import { attempt } from '../../engine/log';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';

export class SmoothTargetProgress extends Component {
  progressBar!: Need<ProgressBar>;
  progressValue = 0;
  targetProgress = 0;
  /** Change per second; 0 while the bar doesn't move. */
  private changeSpeed = 0;
  private callback: (() => void) | undefined;

  setProgress(value: number): void {
    this.changeSpeed = 0;
    this.targetProgress = value;
    this.show(value);
  }

  /** The callback runs once, when the bar arrives or `stop` is called. */
  setTargetProgress(seconds: number, target: number, callback?: () => void): void {
    this.callback = callback;
    this.targetProgress = target;
    const way = target - this.progressValue;
    if (way !== 0 && seconds <= 0) this.stop();
    else this.changeSpeed = way === 0 ? 0 : way / seconds;
  }

  stop(): void {
    const { callback } = this;
    this.callback = undefined;
    this.changeSpeed = 0;
    this.show(this.targetProgress);
    if (callback) attempt(callback);
  }

  override update(dt: number): void {
    const { changeSpeed, targetProgress } = this;
    if (changeSpeed === 0) return;
    const value = this.progressValue + changeSpeed * dt;
    if (changeSpeed > 0 ? value >= targetProgress : value <= targetProgress) this.stop();
    else this.show(value);
  }

  private show(value: number): void {
    this.progressValue = value;
    this.progressBar.progress = value;
  }
}
