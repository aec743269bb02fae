/*
 * Lights the red dot when the wait for the rare box is 0 or at least one key is owned. Item
 * changes and 'ON_GAME_SHOW' repeat the check.
 */
import { BaseModule } from '../../../core/BaseModule';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';

const KEYS = ['boxKey', 'superBoxKey'];

export class boxListen extends BaseModule {
  redPoint!: Need<Node>;

  override onLoad(): void {
    this.on('ITEM_ADD', this.check);
    this.on('ITEM_DEDUCT', this.check);
    this.on('ON_GAME_SHOW', this.check);
    this.check();
  }

  private check(): void {
    const items = Utils.getRootModel('ItemMgr');
    const wait = Utils.getRootModel('TreasureBoxMgr')?.getRareBoxLastTime();
    this.redPoint.active = wait === 0 || KEYS.some((key) => (items?.getItemQuantity(key) ?? 0) > 0);
    // A wait of 90 leads to a check after 91 seconds, just past its end.
    if (wait) this.scheduleOnce(this.check, wait + 1);
  }
}
