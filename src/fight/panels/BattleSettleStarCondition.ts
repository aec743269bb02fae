// Condition of a star, and whether it was met.

import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import { Ink } from '../../ui/kit/look';

export class BattleSettleStarCondition extends Component {
  check!: Need<Node>;
  label!: Need<Label>;

  /**
   * Any number but 0 counts as met. Text, colour and mark are all set each time, so a line can be
   * reused for another result.
   */
  init(isReached: number, text: string): void {
    this.label.text = text;
    this.label.node.color = isReached ? Ink.hint : Ink.note;
    this.check.active = !!isReached;
  }
}
