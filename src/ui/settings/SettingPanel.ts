// Settings for music, sound effects and frame rate. The pause panel of a battle extends it.
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Toggle } from '../../engine/widgets/Toggle';
import { askToRepair } from '../dialogs/askToRepair';
import { UiComponent } from '../UiComponent';

/**
 * Copies the audio switches into the toggles when the panel is initialised, and writes each change
 * straight back to `AudioMgr`, so there is no separate step to save. The model keeps 1 and 0, the
 * toggles true and false.
 */
export class SettingPanel extends UiComponent {
  bgmToggle!: Need<Toggle>;
  soundEffectToggle!: Need<Toggle>;
  btnRepair: Node | undefined;

  override onLoad(): void {
    // The repair button is optional; if present, it shows only where the platform model reports
    // support, and stays hidden without that model.
    if (this.btnRepair) {
      this.btnRepair.active = Utils.getRootModel('PlatformUtils')?.isSupportCustomerRepair() ?? false;
    }
  }

  override onInit(_params: OpenParams): void {
    const audio = Utils.getRootModel('AudioMgr');
    // Only exactly 1 counts as on, so a missing model shows the toggle as off.
    this.bgmToggle.checked = audio?.bgmSwitch === 1;
    this.soundEffectToggle.checked = audio?.effectSwitch === 1;
  }

  onSetBgmSwitch(on: boolean): void {
    const audio = Utils.getRootModel('AudioMgr');
    if (audio) audio.bgmSwitch = on ? 1 : 0;
  }

  onSetSoundEffectSwitch(on: boolean): void {
    const audio = Utils.getRootModel('AudioMgr');
    if (audio) audio.effectSwitch = on ? 1 : 0;
  }

  customsRepairClient(): void {
    askToRepair(Define.UI_MAX_ZINDEX + 10);
  }
}
