/*
 * Gives buttons a sound, played before the click is handled; a button that isn't interactable
 * stays silent.
 */
import { Button } from '../../engine/widgets/Button';
import { SoundDefine } from '../../tables/common/SoundDefine';
import { playEffect } from '../playEffect';

export class SoundButton extends Button {
  /** Sound key; empty: silent. */
  sound: string = SoundDefine.COMMON_CLICK;

  override click(): void {
    if (this.interactable) playEffect(this.sound);
    super.click();
  }
}
