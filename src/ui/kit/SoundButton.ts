// A button that is heard.
import { Button } from '../../engine/widgets/Button';
import { SoundDefine } from '../../tables/common/SoundDefine';
import { playEffect } from '../playEffect';

export class SoundButton extends Button {
  /** Empty: silent. */
  sound: string = SoundDefine.COMMON_CLICK;

  override click(): void {
    if (this.interactable) playEffect(this.sound);
    super.click();
  }
}
