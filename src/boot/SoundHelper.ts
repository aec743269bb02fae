// Lets buttons and animations play a sound by its key.
import { Component } from '../engine/component';
import { AudioMgr } from './AudioMgr';

export class SoundHelper extends Component {
  /** For events of clips: "playSound|ui_ding". */
  playSound(key: string): void {
    AudioMgr.getInstance()?.playEffect(key);
  }

  /** For a button whose value is the key. */
  playButtonSound(_event: unknown, key: string): void {
    this.playSound(key);
  }
}
