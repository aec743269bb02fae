// Opens a chest for a video, or counts down until it does so again.
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { TextButton } from '../../ui/kit/TextButton';
import type { TimerLabel } from '../../ui/widgets/TimerLabel';

export class FreeButton extends Component {
  button!: Need<TextButton>;
  /** What it says while it can be had, and while it cools down. */
  offer!: Need<Node>;
  rest!: Need<Node>;
  timer!: Need<TimerLabel>;
  redPoint!: Need<Node>;

  /** `ended` is told when the time is up. */
  show(seconds: number, ended: () => void): void {
    const isFree = seconds <= 0;
    this.offer.active = isFree;
    this.rest.active = !isFree;
    this.button.disabled = !isFree;
    if (isFree) this.timer.stopTimer();
    else this.timer.startTimer(seconds, ended);
  }
}
