// The hero and two of the folk who look over the consent dialog's upper edge. Their pictures load after the dialog is
// shown.
import { load } from '../../engine/bundles';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Picture } from '../../engine/pictures';
import { quadOut, tween } from '../../engine/tween';
import { sprite } from '../../ui/kit';

/** Hero and folk: `x` from the panel's middle, `at` in seconds. */
const READERS = [
  { who: 'hero', hands: 'hero-hands', x: -10, scale: 1, at: 0.1 },
  { who: 'folk', hands: 'folk-hands', x: -192, scale: 1.5, at: 0.16 },
  { who: 'folk-lens', hands: 'lens-hands', x: 180, scale: 1.5, at: 0.22 },
];
const RISE = { by: 90, seconds: 0.2 };
const FADE = 0.08;
/** Distance of the figures' origin below the panel's edge. */
const HOLD = 6;
const SHINE = { y: 60, size: 660, opacity: 140 };

export class DialogOnlookers extends Component {
  /** Layers behind and in front of the panel. Their origin is the middle of its upper edge. */
  behind!: Need<Node>;
  inFront!: Need<Node>;

  override onLoad(): void {
    load(this, 'yinsi', 'consent', 'layers', (_, pictures) => pictures && this.come(pictures));
  }

  private come(pictures: ReadonlyMap<string, Picture>): void {
    const show = (parent: Node, name: string, x: number, scale: number) => {
      const shown = pictures.get(`readers/${name}`);
      const { node } = sprite(parent, shown);
      Object.assign(node, { anchorX: shown?.anchorX, anchorY: shown?.anchorY, x, y: -HOLD, scale, opacity: 0 });
      return node;
    };
    const shine = show(this.behind, 'shine', 0, 1);
    Object.assign(shine, { y: SHINE.y, width: SHINE.size, height: SHINE.size });
    tween(shine).to(RISE.seconds, { opacity: SHINE.opacity }).start();
    for (const { who, hands, x, scale, at } of READERS) {
      const reader = show(this.behind, who, x, scale);
      reader.y -= RISE.by;
      tween(reader).delay(at).to(FADE, { opacity: 255 }).start();
      tween(reader).delay(at).to(RISE.seconds, { y: -HOLD }, quadOut).start();
      tween(show(this.inFront, hands, x, scale))
        .delay(at + RISE.seconds - FADE)
        .to(FADE, { opacity: 255 })
        .start();
    }
  }
}
