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
const HIGHEST = REGIONS.length - 1;
/** Height of a tile. */
const TILE = 480;
/** Design units by which tiles are enlarged, so that no gap shows between them. */
const OVERLAP = 2;

export class MapLand extends Component {
  override onLoad(): void {
    load(this, 'ui', 'map', 'layers', (_, pictures) => pictures && this.lay(pictures));
  }

  /** Adds the highest region first, so that the next one covers what protrudes at its lower end. */
  private lay(pictures: ReadonlyMap<string, Picture>): void {
    // One tile more at both ends, because players can pull the map past them.
    const tops = REGIONS.map(({ last }, i) =>
      i === HIGHEST ? heightOfMap(last) + TILE : placeOfStage(last - 1).y + 120,
    );
    for (let i = HIGHEST; i >= 0; i--) {
      const tile = pictures.get(REGIONS[i]!.land);
      const bottom = tops[i - 1] ?? -TILE;
      for (let top = tops[i]!; top > bottom; top -= TILE) this.place(tile, top);
    }
    for (let i = HIGHEST; i > 0; i--) this.place(pictures.get(`edge-${REGIONS[i]!.land}`), tops[i - 1]! + 50);
  }

  private place(shown: Picture | undefined, top: number): void {
    if (!shown) return;
    const node = this.node.attach(new Node(shown.name, { y: top, anchorY: 1 }));
    node.add(Sprite, { picture: shown });
    node.setSize(Math.max(shown.width, screen.width) + 2 * OVERLAP, shown.height + OVERLAP);
  }
}
