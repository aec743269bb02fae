// A house that could grow has a bud on its roof. Only one in the village has the large arrow above it: ten would hide it.
import { Component, type Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';

/** Seconds between the breaths of neighbours. */
const APART = 0.37;
/** The arrow stands on it. */
export const BUD_HEIGHT = 46;

export class UpgradeSign extends Component {
  arrow!: Need<Node>;
  bud!: Need<Node>;

  /** Beside a bubble with coins there is no room for both. */
  show(isNext: boolean, hasRoom = true): void {
    this.arrow.active = isNext;
    this.bud.active = hasRoom || !isNext;
    this.bud.y = isNext ? -BUD_HEIGHT : 0;
  }

  /** Each house breathes at another moment. */
  breathe(turn: number): void {
    const player = this.bud.need(ClipPlayer);
    player.play('budBreath', { from: (turn * APART) % player.lengthOf('budBreath') });
  }
}
