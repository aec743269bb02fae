// Plays sounds for buttons and clips, by key.
import { Component } from '../engine/component';
import { AudioMgr } from '../ui/AudioMgr';

export class SoundHelper extends Component {
  /** For clip events: "playSound|ui_ding", or a major third higher: "playSound|ui_ding|1.26". */
  playSound(key: string, rate: string | number = 1): void {
    AudioMgr.getInstance()?.playEffect(key, Number(rate));
  }

  /** Button callback; the button's value is the sound's key. */
  playButtonSound(_event: unknown, key: string): void {
    this.playSound(key);
  }
}
