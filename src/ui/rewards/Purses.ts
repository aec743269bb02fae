// Counters of coins and gems, shown above the dark background while a reward flies to them.
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import { director } from '../../engine/director';
import type { Node, Point } from '../../engine/node';
import { tween } from '../../engine/tween';
import { SoundDefine } from '../../tables/common/SoundDefine';
import { playEffect } from '../playEffect';
import type { ChangeNumLabel } from '../widgets/ChangeNumLabel';

/** Counter for one item. */
export class Purse extends Component {
  id!: Need<string>;
  icon!: Need<Node>;
  amount!: Need<ChangeNumLabel>;
}

const BUMP = { scale: 1.12, seconds: 0.08 };

export class Purses extends Component {
  purses!: Need<readonly Purse[]>;
  private gains: number[] = [];
  /** Default positions, which match the counters of the village. */
  private homes: readonly Point[] = [];

  override onLoad(): void {
    this.homes = this.purses.map(({ node: { x, y } }) => ({ x, y }));
  }

  /** Shows the amounts before the reward. `isOwned`: the player already has it. */
  show(items: readonly ItemRecord[], isOwned: boolean): void {
    const sumOf = (purse: Purse) =>
      items.filter(({ id }) => id === purse.id).reduce((sum, { quantity }) => sum + quantity, 0);
    this.gains = this.purses.map(sumOf);
    const seen = director.root.getAllBelow(Purse).filter(({ node }) => node.running && node.parent !== this.node);
    for (const [i, { id, node, amount }] of this.purses.entries()) {
      const gain = this.gains[i]!;
      const now = Utils.getRootModel('Economic')?.getResource(id) ?? 0;
      node.active = gain > 0;
      // If the scene has its own counter, lie exactly above that.
      const own = seen.find((purse) => purse.id === id);
      Object.assign(node, own ? this.node.fromWorld(own.node.toWorld()) : this.homes[i]);
      amount._setTargetNum(isOwned ? now - gain : now);
    }
  }

  hide(): void {
    for (const { node } of this.purses) node.active = false;
  }

  count(): void {
    const { scale, seconds } = BUMP;
    for (const [i, { node, amount }] of this.purses.entries()) {
      if (!node.active) continue;
      playEffect(SoundDefine.DROP_MONEY);
      amount.setTargetNum(amount.targetNum + this.gains[i]!);
      tween(node).to(seconds, { scaleX: scale, scaleY: scale }).to(seconds, { scaleX: 1, scaleY: 1 }).start();
    }
  }

  /** World position of the counter's icon. */
  placeOf(item: string): Point | undefined {
    return this.purses.find(({ id }) => id === item)?.icon.toWorld();
  }
}
