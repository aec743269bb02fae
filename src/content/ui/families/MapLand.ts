// Background of the stage map: a tiled strip for each region, with an edge between two.
import { heightOfMap, placeOfStage } from '../../../adventure/ui/places';
import { load } from '../../../engine/bundles';
import { Component } from '../../../engine/component';
import { Node } from '../../../engine/node';
import type { Picture } from '../../../engine/pictures';
import { screen } from '../../../engine/screen';
import { Sprite } from '../../../engine/visuals/Sprite';

/** Regions from bottom to top, with their last stage. */
const REGIONS = [
  { land: 'forest', last: 4 },
  { land: 'swamp', last: 12 },
  { land: 'snow', last: 22 },
  { land: 'ice', last: 24 },
];
/** Design units by which tiles are enlarged, so that no gap shows between them. */
const OVERLAP = 2;

export class MapLand extends Component {
  override onLoad(): void {
    load(this, 'ui', 'map', 'layers', (_, pictures) => pictures && this.lay(pictures));
  }

  /** Adds the highest region first, so that the next one covers what protrudes at its lower end. */
  private lay(pictures: ReadonlyMap<string, Picture>): void {
    const borders = REGIONS.map(({ last }) => (last === 24 ? heightOfMap(last) : placeOfStage(last - 1).y + 120));
    const edges: [string, number][] = [];
    for (let i = REGIONS.length - 1; i >= 0; i--) {
      const { land } = REGIONS[i]!;
      const tile = pictures.get(land);
      const from = borders[i - 1] ?? 0;
      if (i > 0) edges.push([`edge-${land}`, from]);
      // Adds a tile beyond both ends, because players can pull the map past them.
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
