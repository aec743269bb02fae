// Button that opens a chest for a video, or shows its cooldown.
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { TextButton } from '../../ui/kit/TextButton';
import type { TimerLabel } from '../../ui/widgets/TimerLabel';

export class FreeButton extends Component {
  button!: Need<TextButton>;
  offer!: Need<Node>;
  rest!: Need<Node>;
  timer!: Need<TimerLabel>;
  redPoint!: Need<Node>;

  /** `seconds`: remaining cooldown. `ended` is called when it is over. */
  show(seconds: number, ended: () => void): void {
    const isFree = seconds <= 0;
    this.offer.active = isFree;
    this.rest.active = !isFree;
    this.button.disabled = !isFree;
    if (isFree) this.timer.stopTimer();
    else this.timer.startTimer(seconds, ended);
  }
}
