/*
 * Shows the adventure button once its feature is unlocked, and opens the map. The state is read
 * once at load; after that the unlock event with the tag 'adventure' can only switch the button
 * on.
 */
import { Define } from '../../../core/Define';
import { GlobalEvent } from '../../../core/GlobalEvent';
import { Utils } from '../../../core/Utils';
import { Component } from '../../../engine/component';
import { UiMgr } from '../../../ui/UiMgr';

export class BtnAdventure extends Component {
  override onLoad(): void {
    GlobalEvent.on('UI_MODULE_UNLOCK', this.onUnlock, this);
    this.node.active = !!Utils.getRootModel('AdventureMgr')?.isUnlock();
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  openAdventureMap(): void {
    UiMgr.openPanel('AdventurePanel', { zIndex: Define.UI_POP_PANEL_ZINDEX });
  }

  private onUnlock(tag: string): void {
    if (tag === 'adventure') this.node.active = true;
  }
}
