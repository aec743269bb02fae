// The cat on the panel of an offer, in the dress in which she has come.
import { Component, type Need } from '../../engine/component';
import type { Figure } from '../../engine/visuals/Figure';

/** Her motion, by her picture in the table. */
const MOTIONS: Readonly<Record<string, string>> = {
  'head/cat_angel': 'idle_tianshi',
  'head/cat_dialog': 'idle_zhaocai',
  'head/cat_wheel': 'idle_zhuanpan',
  'head/cat_cure': 'idle_hushi',
  'head/cat_ghost': 'idle_apiao',
};

export class OfferCat extends Component {
  figure!: Need<Figure>;

  /** Without a picture nobody is there. */
  show(catIcon: string | undefined): void {
    this.node.active = !!catIcon;
    if (catIcon) this.figure.play(MOTIONS[catIcon] ?? 'idle');
  }
}
