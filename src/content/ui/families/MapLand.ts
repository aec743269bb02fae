// The land under the map of the stages: a strip for each region, with an edge where one ends and the next begins.
import { heightOfMap, placeOfStage } from '../../../adventure/ui/places';
import { load } from '../../../engine/bundles';
import { Component } from '../../../engine/component';
import { Node } from '../../../engine/node';
import type { Picture } from '../../../engine/pictures';
import { screen } from '../../../engine/screen';
import { Sprite } from '../../../engine/visuals/Sprite';

/** Up to which stage each reaches. */
const REGIONS = [
  { land: 'forest', last: 4 },
  { land: 'swamp', last: 12 },
  { land: 'snow', last: 22 },
  { land: 'ice', last: 24 },
];
/** A little over the size of a tile, so that no gap shows between two. */
const OVERLAP = 2;

export class MapLand extends Component {
  override onLoad(): void {
    load(this, 'ui', 'map', 'layers', (_, pictures) => pictures && this.lay(pictures));
  }

  /** The highest region first: what hangs over its lower end is covered by the next. */
  private lay(pictures: ReadonlyMap<string, Picture>): void {
    const borders = REGIONS.map(({ last }) => (last === 24 ? heightOfMap(last) : placeOfStage(last - 1).y + 120));
    const edges: [string, number][] = [];
    for (let i = REGIONS.length - 1; i >= 0; i--) {
      const { land } = REGIONS[i]!;
      const tile = pictures.get(land);
      const from = borders[i - 1] ?? 0;
      if (i > 0) edges.push([`edge-${land}`, from]);
      // Past the ends, for whoever pulls the map beyond them.
      for (let top = borders[i]! + (i === REGIONS.length - 1 ? 480 : 0); top > from - (i === 0 ? 480 : 0); top -= 480) {
        this.place(tile, top);
      }
    }
    for (const [name, at] of edges) this.place(pictures.get(name), at + 50);
  }

  private place(shown: Picture | undefined, top: number): void {
    if (!shown) return;
    const node = this.node.attach(new Node(shown.name, { y: top, anchorY: 1 }));
    node.add(Sprite, { picture: shown });
    node.setSize(Math.max(shown.width, screen.width) + 2 * OVERLAP, shown.height + OVERLAP);
  }
}
