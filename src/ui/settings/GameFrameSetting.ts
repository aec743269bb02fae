// Choice of the frame rate: smooth animation or longer battery life.
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Toggle } from '../../engine/widgets/Toggle';

/**
 * Mirrors the player's frame rate in two toggles: enabling the component checks the matching one,
 * and `onToggleSelect` writes the choice back to the `PlayerSetting` model.
 */
const { LOW, HIGH } = Define.GAME_FRAME_RATE;

export class GameFrameSetting extends Component {
  toggleLow!: Need<Toggle>;
  toggleHigh!: Need<Toggle>;

  override onEnable(): void {
    this.initToggle();
  }

  initToggle(): void {
    const isHigh = Utils.getRootModel('PlayerSetting')?.gameFrameRate === HIGH;
    // Any stored value other than `HIGH`, or a missing model, checks the low toggle.
    (isHigh ? this.toggleHigh : this.toggleLow).checked = true;
  }

  onToggleSelect(): void {
    const setting = Utils.getRootModel('PlayerSetting');
    if (setting) setting.gameFrameRate = this.toggleHigh.checked ? HIGH : LOW;
  }
}
