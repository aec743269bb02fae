// Field of the wheel of fortune with its prize. The pile of coins grows from field to field.
import { Utils } from '../../core/Utils';
import { picture } from '../../engine/bundles';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showItemPicture } from '../../ui/itemPicture';
import { isCoinBag } from '../script/coinBags';
import type { WheelEntry } from '../types';

export class TurntableField extends Component {
  /** Only the first one is visible for other prizes. */
  pile!: Need<readonly Sprite[]>;
  amountLabel!: Need<Label>;
  glow!: Need<Node>;
  iconBox = 0;

  /**
   * `height` is the position of the field on the wheel. Can be called again for a new prize, as it
   * resets the pile, the label and the glow.
   */
  init({ id, quantity, params }: WheelEntry, height: number): void {
    const isMoney = isCoinBag(id);
    this.pile.forEach((sprite, i) => {
      // Coins show up to the height, but at least one: height 0 and height 1 both show one coin,
      // height 3 shows three. The length of the pile is the upper limit.
      sprite.node.active = i === 0 || (isMoney && i < height);
      if (isMoney) {
        sprite.picture = picture('start', 'icon/coin');
        sprite.fit(this.iconBox, this.iconBox);
      } else if (i === 0) showItemPicture(sprite, this.iconBox, id, params);
    });
    // A prize with params may be worth a percentage, which exists only in its description. A text
    // with "20%" yields the label "20%"; without a match `share` is undefined and the quantity is
    // shown.
    const [share] = /\d+%/.exec(params ? Utils.getRootModel('ItemMgr')!.getItemDesc(id, quantity, params) : '') ?? [];
    this.amountLabel.text = share ?? Utils.getNumStrWithUnit(quantity);
    // A flash that is still running would light the glow again after the reset.
    stopTweens(this.glow);
    this.glow.opacity = 0;
  }

  flash(): void {
    // Each row gives a node, the property to pulse, its peak and its resting value. Both end at
    // rest: the glow invisible, the label at normal size.
    for (const [node, key, high, low] of [
      [this.glow, 'opacity', 255, 0],
      [this.amountLabel.node, 'scale', 1.35, 1],
    ] as const) {
      const pulse = tween(node);
      // Three pulses of 0.3 seconds make 0.9 seconds, which fits into the 1.3 seconds that
      // TurntablePanel waits before it closes.
      for (let i = 0; i < 3; i++) pulse.to(0.1, { [key]: high }).to(0.2, { [key]: low });
      pulse.start();
    }
  }
}
