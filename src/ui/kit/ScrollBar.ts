// Vertical scroll bar at the right edge; hidden if the content fits.
import { Component, type Need } from '../../engine/component';
import { Node } from '../../engine/node';
import { Fill } from '../../engine/visuals/Shape';
import type { ScrollView } from '../../engine/widgets/ScrollView';

const WIDTH = 8;
/**
 * Long lists would otherwise shrink the thumb to a sliver.
 */
const MIN_THUMB = 60;

export class ScrollBar extends Component {
  scroll!: Need<ScrollView>;
  private track: Node | undefined;
  private thumb: Node | undefined;

  override onLoad(): void {
    this.track = this.line('track', 0xe3bd83);
    this.thumb = this.line('thumb', 0xa5683a);
  }

  override lateUpdate(): void {
    const { node, track, thumb, scroll } = this;
    if (!track || !thumb) return;
    const longest = scroll.maxOffset.y;
    const isNeeded = longest > 0;
    track.active = isNeeded;
    thumb.active = isNeeded;
    if (!isNeeded) return;
    // Counted from the anchor, so the bar keeps to the right edge wherever the anchor is.
    const x = node.width * (1 - node.anchorX) - WIDTH / 2;
    const middle = node.height * (0.5 - node.anchorY);
    // 0 at the top, 1 at the end. Clamped, so that an offset beyond the ends doesn't push the
    // thumb off its track.
    const share = Math.min(1, Math.max(0, scroll.offset.y / longest));
    track.setSize(WIDTH, node.height);
    Object.assign(track, { x, y: middle });
    // The visible part of the whole: with a height of 600 and 600 more to scroll, 600 * 600 / 1200
    // = 300. The thumb's middle then moves from 150 above the center to 150 below it.
    thumb.setSize(WIDTH, Math.max(MIN_THUMB, (node.height * node.height) / (node.height + longest)));
    Object.assign(thumb, { x, y: middle + (0.5 - share) * (node.height - thumb.height) });
  }

  private line(name: string, color: number): Node {
    const line = this.node.attach(new Node(name, { zIndex: 1 }));
    line.color = color;
    line.add(Fill, { radius: WIDTH / 2 });
    return line;
  }
}
