// A place for an icon in a list of any length. The icon comes from the factory, and goes back when its place is out of sight.
import { Node } from '../../engine/node';
import { ListItem } from '../ListItem';

/** What a list shows in one of its places. */
export interface Tile<Icon extends { node: Node; removeSelf(): void } = any> {
  make(): Icon | undefined;
  /** Whatever may change while the icon is there. */
  update(icon: Icon): void;
}

export class IconCell extends ListItem<Tile> {
  private tile: Tile | undefined;
  private icon: ReturnType<Tile['make']>;

  override setData(tile: Tile): void {
    if (tile !== this.tile) this.show(tile);
    if (this.icon) tile.update(this.icon);
  }

  override onPooled(): void {
    this.icon?.removeSelf();
    this.icon = undefined;
    this.tile = undefined;
  }

  private show(tile: Tile): void {
    this.icon?.removeSelf();
    this.tile = tile;
    this.icon = tile.make();
    if (!this.icon) return;
    const { node } = this.icon;
    node.scale = this.node.width / node.width;
    this.node.attach(node);
  }
}

export function iconCell(size: number): Node {
  const node = new Node('place', { width: size, height: size });
  node.add(IconCell);
  return node;
}
