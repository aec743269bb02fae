// Fades the content of a list into the background at edges beyond which it continues.
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { ScrollView } from '../../engine/widgets/ScrollView';
import { kitPicture, sprite } from './pictures';

/**
 * Height of the fade, and also the hidden length at which it reaches full strength.
 */
const DEPTH = 40;
/** The soft edge of the picture lies outside the list. */
const RIM = 4;

export class ScrollFade extends Component {
  scroll!: Need<ScrollView>;
  /**
   * Color of the background behind the list, which the edges must match.
   */
  paper!: Need<number>;
  private above: Node | undefined;
  private below: Node | undefined;

  override onLoad(): void {
    // Both edges use one picture, turned upside down for the upper one.
    this.above = this.edge('above', 180);
    this.below = this.edge('below', 0);
  }

  override lateUpdate(): void {
    const { scroll, above, below } = this;
    if (!above || !below) return;
    this.show(above, 1, scroll.offset.y);
    // What is left to scroll is what lies hidden below.
    this.show(below, -1, scroll.maxOffset.y - scroll.offset.y);
  }

  private edge(name: string, angle: number): Node {
    const { node } = sprite(this.node, kitPicture('fade'), { name });
    return Object.assign(node, { angle, zIndex: 1, color: this.paper });
  }

  private show(edge: Node, side: 1 | -1, hidden: number): void {
    const { node } = this;
    edge.active = hidden > 0;
    // Fades in with the hidden length instead of popping up: 10 hidden gives a quarter of 255.
    edge.opacity = 255 * Math.min(1, hidden / DEPTH);
    edge.setSize(node.width, DEPTH);
    edge.x = node.width * (0.5 - node.anchorX);
    // Half the depth inside the list's edge, then moved outwards by the rim.
    edge.y = node.height * (0.5 - node.anchorY) + side * (node.height / 2 - DEPTH / 2 + RIM);
  }
}
