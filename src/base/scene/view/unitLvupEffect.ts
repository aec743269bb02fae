// Glow around an upgraded building; played once.
import { Component } from '../../../engine/component';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';

export class unitLvupEffect extends Component {
  override onLoad(): void {
    // The clip isn't checked: the first `END` from this node's player removes the whole node,
    // effect and all.
    this.node.need(ClipPlayer).events.on('END', this.onAnimPlayOver, this);
  }

  private onAnimPlayOver(): void {
    this.node.destroy();
  }
}
