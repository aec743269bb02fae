// Shown if no formula fits: offers to reveal a formula with some of the items, for a video.
import { Define } from '../../../core/Define';
import { GlobalEvent } from '../../../core/GlobalEvent';
import { Utils } from '../../../core/Utils';
import type { OpenParams } from '../../../core/ui';
import { openAbove } from '../../../ui/openAbove';
import { UiComponent } from '../../../ui/UiComponent';

export class SynthesisFailDialog extends UiComponent {
  waitUnlockFomulaList: readonly string[] = [];

  override onInit({ fomulaList = [] }: OpenParams & { fomulaList?: readonly string[] }): void {
    this.node.zIndex = Math.max(this.node.zIndex, Define.UI_POP_PANEL_ZINDEX);
    this.waitUnlockFomulaList = fomulaList;
    GlobalEvent.emit('ON_VIDEO_BTN_SHOW', Define.EXTRA_REWARD_SCENE.UNLOCK_FOMULA);
  }

  onConfirm(): void {
    Utils.getRootModel('ItemSynthesisMgr')!.unlockFomulaByVideo(this.waitUnlockFomulaList, (fomulaId) => {
      // If the dialog is closed by now, the formula is in the book.
      if (!this.running) return;
      if (fomulaId) openAbove(this.node, 'SynthesisFomulaInfoPanel', { fomulaId });
      this.closePanel();
    });
  }
}
