// Bowl for one of the three items. It lights up when filled.
import { Component, type Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { ClipPlayer } from '../../../engine/widgets/ClipPlayer';

/**
 * Switches between three clips: the initial one for an empty bowl, one for the moment of adding,
 * and one that follows it while the bowl stays filled. onLoad has to subscribe before onAdd, or
 * the last change never happens.
 */
export class SynthesisSlot extends Component {
  holder!: Need<Node>;
  animation!: Need<ClipPlayer>;
  initAnim = 'SynthesisSlot@init';
  addAnim = 'SynthesisSlot@add';
  addedAnim = 'SynthesisSlot@added';

  override onLoad(): void {
    this.animation.events.on('END', this.onAnimEnd, this);
  }

  init(): void {
    this.animation.play(this.initAnim);
  }

  onAdd(): void {
    this.animation.play(this.addAnim);
  }

  onRemove(): void {
    this.init();
  }

  private onAnimEnd(name: string): void {
    // Without this check, the end of the initial clip would make an empty bowl look filled.
    if (name === this.addAnim) this.animation.play(this.addedAnim);
  }
}
