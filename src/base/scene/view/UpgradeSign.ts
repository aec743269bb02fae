// A house that could grow has a bud on its roof. Only one in the village has the large arrow instead: ten would hide it.
import { Component, type Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';

/** Seconds between the breaths of neighbours. */
const APART = 0.37;

export class UpgradeSign extends Component {
  arrow!: Need<Node>;
  bud!: Need<Node>;

  show(isNext: boolean): void {
    this.arrow.active = isNext;
    this.bud.active = !isNext;
  }

  /** Each house breathes at another moment. */
  breathe(turn: number): void {
    const player = this.bud.need(ClipPlayer);
    player.play('budBreath', { from: (turn * APART) % player.lengthOf('budBreath') });
  }
}
