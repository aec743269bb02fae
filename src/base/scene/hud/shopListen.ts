// The red point on the market's button.
import type { Shop } from '../../../activities/types';
import { BaseModule } from '../../../core/BaseModule';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';

export class shopListen extends BaseModule {
  redPoint!: Need<Node>;

  override onLoad(): void {
    this.on('DAILY_VIDEO_TIMES_CHANGED', this.check);
    this.on('UI_PANEL_CLOSED', this.check);
    this.check();
  }

  private check(): void {
    this.redPoint.active = !!Utils.findManager<Partial<Shop>>('ShopMgr')?.hasRedPoint?.();
  }
}
