// Words on things that are shown in many sizes: they grow against the scale of what they stand on, until they can be read.
import { Component, type Need } from '../../engine/component';
import { LEAST_LETTERS } from './look';

/** What pops up begins as a point. */
const MOST = 1.5;

export class Legible extends Component {
  /** Of the letters, where nothing is scaled. */
  size!: Need<number>;

  override lateUpdate(): void {
    let scale = 1;
    for (let at = this.node.parent; at; at = at.parent) scale *= at.scaleY;
    this.node.scale = Math.min(MOST, Math.max(1, LEAST_LETTERS / (this.size * scale)));
  }
}
