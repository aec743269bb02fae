// Shows HUD buttons once their feature is unlocked.
import { BaseModule } from '../../../core/BaseModule';
import { GlobalEvent } from '../../../core/GlobalEvent';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';

export interface ListenedButton {
  btnNode: Node;
  /** Row of the unlock table. */
  btnListenTag: string;
  /** Manager whose lock decides; without one, the row's condition does. */
  moduleName?: string;
}

/**
 * Buttons with a `moduleName` are set from their manager at load and later shown by
 * 'UI_MODULE_UNLOCK'. The others follow the condition of their row, which is checked again at each
 * event that may change it.
 */
export class UIBtnMgr extends BaseModule {
  btnListenList!: Need<readonly ListenedButton[]>;

  override onLoad(): void {
    this.on('UI_MODULE_UNLOCK', this.showBtn);
    this.checkUnlocked();
    this.checkBtnUnlock();
    for (const { btnListenTag, moduleName } of this.btnListenList) {
      // For a button with a `moduleName` this is false, so no listener is added for it.
      const event = !moduleName && this.unlocks?.getLockOnEvent(btnListenTag);
      if (event) GlobalEvent.onText(event, this.checkBtnUnlock, this);
    }
  }

  private get unlocks() {
    return Utils.getRootModel('UiUnlockMgr');
  }

  showBtn(tag: string): void {
    // Goes through the whole list, because several buttons may share a tag.
    for (const { btnNode, btnListenTag } of this.btnListenList) if (btnListenTag === tag) btnNode.active = true;
  }

  private checkUnlocked(): void {
    for (const { btnNode, moduleName } of this.btnListenList) {
      if (moduleName) btnNode.active = Utils.getRootModel('DataMgr')?.getModule(moduleName)?.isUnlock() ?? false;
    }
  }

  /**
   * Sets the buttons both ways, so one whose condition no longer holds is hidden again, whereas
   * `showBtn` only shows.
   */
  private checkBtnUnlock(): void {
    for (const { btnNode, btnListenTag, moduleName } of this.btnListenList) {
      if (!moduleName) btnNode.active = this.unlocks?.checkUnlock(btnListenTag) ?? false;
    }
  }
}
