// Banner for a completed goal. Closes by itself; a tap opens the goal panel.
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import { UiComponent } from '../../ui/UiComponent';
import { UiMgr } from '../../ui/UiMgr';

export class GrowAimOverTip extends UiComponent {
  taskDesc!: Need<Label>;
  tipAnim!: Need<ClipPlayer>;
  /**
   * Set by the first tap, so that further taps can't open the panel again. Only `onInit` clears
   * it.
   */
  private isPressed = false;

  override onLoad(): void {
    this.tipAnim.events.on('END', () => this.closePanel(), this);
    // The banner would cover the reward in that panel.
    GlobalEvent.on('START_OPEN_UI_GrowAimPanel', () => this.closePanel(), this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  override onInit(): void {
    this.isPressed = false;
    // Without a current goal the label keeps the text it had.
    const row = Utils.getRootModel('GrowAimMgr')?.getCurrGrowAimConfig();
    if (row) this.taskDesc.text = row.title;
    this.tipAnim.play();
  }

  /**
   * Doesn't close the banner itself. That is left to the START_OPEN_UI_GrowAimPanel listener from
   * `onLoad`, or to `failCallback` if the panel can't be opened, so the banner doesn't stay behind
   * either way.
   */
  onPressedBtn(): void {
    if (this.isPressed) return;
    this.isPressed = true;
    this.tipAnim.stop();
    UiMgr.openPanel('GrowAimPanel', { zIndex: Define.UI_MAX_ZINDEX + 2, failCallback: () => this.closePanel() });
  }
}
