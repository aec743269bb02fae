// List cell that holds an icon. Takes it from the icon pool and returns it when the cell scrolls out of view.
import { Node } from '../../engine/node';
import { ListItem } from '../ListItem';

/** Record of such a cell. */
export interface Tile<Icon extends { node: Node; removeSelf(): void } = any> {
  make(): Icon | undefined;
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
