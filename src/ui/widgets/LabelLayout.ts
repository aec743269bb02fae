// Row of item amounts; skips zeros.
import { ItemId } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { LabelNode } from './LabelNode';

export class LabelLayout extends Component {
  labelNode!: Need<() => Node>;

  init(items: readonly ItemRecord[], isShowCoin = false): void {
    // Clears the old row first, so a second `init` replaces the entries instead of adding to them.
    this.node.destroyChildren();
    for (const item of items) {
      // Coins also need `isShowCoin`: by default, 50 coins and 0 of another item leave the row
      // empty.
      if (item.quantity === 0 || (item.id === ItemId.COIN && !isShowCoin)) continue;
      this.node.attach(this.labelNode()).need(LabelNode).init(item);
    }
  }
}
