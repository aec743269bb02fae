// Keeps scaled text readable: enlarges it until it reaches the minimum font size.
import { Component, type Need } from '../../engine/component';
import { MIN_FONT_SIZE } from './look';

/** Upper limit, because popups start at scale 0. */
const MAX_SCALE = 1.5;

export class MinFontSize extends Component {
  /** Font size at scale 1. */
  size!: Need<number>;

  override lateUpdate(): void {
    let scale = 1;
    for (let at = this.node.parent; at; at = at.parent) scale *= at.scaleY;
    this.node.scale = Math.min(MAX_SCALE, Math.max(1, MIN_FONT_SIZE / (this.size * scale)));
  }
}
