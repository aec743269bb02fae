// What a star is given for, and whether it was reached.
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';

const REACHED = 0xb8741a;
const MISSED = 0x9f9f9f;

export class BattleSettleStarCondition extends Component {
  check!: Need<Node>;
  label!: Need<Label>;

  init(isReached: number, text: string): void {
    this.label.text = text;
    this.label.node.color = isReached ? REACHED : MISSED;
    this.check.active = !!isReached;
  }
}
