// Background of the stage map: a tiled strip for each land, with an edge between two.
import { LANDS } from '../../../adventure/lands';
import { heightOfMap, placeOfStage } from '../../../adventure/ui/places';
import { load } from '../../../engine/bundles';
import { Component } from '../../../engine/component';
import { Node } from '../../../engine/node';
import type { Picture } from '../../../engine/pictures';
import { screen } from '../../../engine/screen';
import { Sprite } from '../../../engine/visuals/Sprite';

const HIGHEST = LANDS.length - 1;
/** Height of a tile. */
const TILE = 480;
/** Design units by which tiles are enlarged, so that no gap shows between them. */
const OVERLAP = 4;

export class MapLand extends Component {
  override onLoad(): void {
    load(this, 'ui', 'map', 'layers', (_, pictures) => pictures && this.lay(pictures));
  }

  /** Adds the highest land first, so that the next one covers what protrudes at its lower end. */
  private lay(pictures: ReadonlyMap<string, Picture>): void {
    // One tile more at both ends, because players can pull the map past them.
    const tops = LANDS.map(({ last }, i) =>
      i === HIGHEST ? heightOfMap(last) + TILE : placeOfStage(last - 1).y + 120,
    );
    for (let i = HIGHEST; i >= 0; i--) {
      const tile = pictures.get(LANDS[i]!.land);
      const bottom = tops[i - 1] ?? -TILE;
      for (let top = tops[i]!; top > bottom; top -= TILE) this.place(tile, top);
    }
    for (let i = HIGHEST; i > 0; i--) this.place(pictures.get(`edge-${LANDS[i]!.land}`), tops[i - 1]! + 50);
  }

  private place(shown: Picture | undefined, top: number): void {
    if (!shown) return;
    const node = this.node.attach(new Node(shown.name, { y: top, anchorY: 1 }));
    node.add(Sprite, { picture: shown });
    node.setSize(Math.max(shown.width, screen.width) + 2 * OVERLAP, shown.height + OVERLAP);
  }
}
