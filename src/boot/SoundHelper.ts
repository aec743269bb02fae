// Lets buttons and animations play a sound by its key.
import { Component } from '../engine/component';
import { AudioMgr } from '../ui/AudioMgr';

export class SoundHelper extends Component {
  /** For events of clips: "playSound|ui_ding", or a third higher: "playSound|ui_ding|1.26". */
  playSound(key: string, rate: string | number = 1): void {
    AudioMgr.getInstance()?.playEffect(key, Number(rate));
  }

  /** For a button whose value is the key. */
  playButtonSound(_event: unknown, key: string): void {
    this.playSound(key);
  }
}
