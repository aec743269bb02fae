// The cat on offer panels, in a costume that fits the offer.
import { Component, type Need } from '../../engine/component';
import type { Figure } from '../../engine/visuals/Figure';

const MOTIONS: Readonly<Record<string, string>> = {
  'head/cat_angel': 'idle_tianshi',
  'head/cat_dialog': 'idle_zhaocai',
  'head/cat_wheel': 'idle_zhuanpan',
  'head/cat_cure': 'idle_hushi',
  'head/cat_ghost': 'idle_apiao',
};

export class OfferCat extends Component {
  figure!: Need<Figure>;

  show(catIcon: string | undefined): void {
    this.node.active = !!catIcon;
    if (catIcon) this.figure.play(MOTIONS[catIcon] ?? 'idle');
  }
}
