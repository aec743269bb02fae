// One of the three stars on the result panel. Light and sound are in its clip, so stars that weren't won stay silent.
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';

export class BattleSettleStar extends Component {
  yellowStar!: Need<Node>;
  animation!: Need<ClipPlayer>;

  init(): void {
    this.animation.stop();
    this.yellowStar.active = false;
  }

  playAnim(): void {
    this.yellowStar.active = true;
    this.animation.play();
  }
}
