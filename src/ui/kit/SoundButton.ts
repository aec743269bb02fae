// A button that is heard.
import { Button } from '../../engine/widgets/Button';
import { playEffect } from '../neighbours';

export class SoundButton extends Button {
  /** Empty: silent. */
  sound = 'ui_btn_click';

  override click(): void {
    if (this.interactable) playEffect(this.sound);
    super.click();
  }
}
