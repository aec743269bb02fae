/*
 * Copies the shop manager's red dot to the HUD. Besides reacting to events, each check schedules
 * another for one second after the next reward is due, e.g. in 61 seconds for a wait of 60.
 */
import { BaseModule } from '../../../core/BaseModule';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';

export class shopListen extends BaseModule {
  redPoint!: Need<Node>;

  override onLoad(): void {
    this.on('DAILY_VIDEO_TIMES_CHANGED', this.check);
    this.on('UI_PANEL_CLOSED', this.check);
    this.on('DAILY_RESET', this.check);
    this.on('ON_GAME_SHOW', this.check);
    this.check();
  }

  private check(): void {
    const shop = Utils.getRootModel('ShopMgr');
    this.redPoint.active = !!shop?.hasRedPoint();
    const wait = shop?.getNextRewardTime();
    if (wait) this.scheduleOnce(this.check, wait + 1);
  }
}
