// Upgrade sign: a bud on the roof. Only the recommended building also has a large arrow; more would hide the village.
import { Component, type Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';

/** Seconds between the animations of neighbours. */
const APART = 0.37;
/** Height of the bud, on which the arrow stands. */
export const BUD_HEIGHT = 46;

export class UpgradeSign extends Component {
  arrow!: Need<Node>;
  bud!: Need<Node>;

  /** `hasRoom` is false beside a collect bubble, where bud and arrow don't both fit. */
  show(isNext: boolean, hasRoom = true): void {
    this.arrow.active = isNext;
    this.bud.active = hasRoom || !isNext;
    this.bud.y = isNext ? -BUD_HEIGHT : 0;
  }

  /** `turn`: offset, so that buds don't move in step. */
  breathe(turn: number): void {
    const player = this.bud.need(ClipPlayer);
    player.play('budBreath', { from: (turn * APART) % player.lengthOf('budBreath') });
  }
}
