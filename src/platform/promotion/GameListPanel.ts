// Base class of panels that list promoted games. Reuses its cells.
import type { Component, Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { UiComponent } from '../../ui/UiComponent';
import type { PromotedGame } from '../wechat/runtime';

/**
 * `init` must cope with repeated calls, since a cell is filled again with each new list.
 */
export interface GameCell extends Component {
  init(game: PromotedGame): void;
}

export abstract class GameListPanel<Cell extends GameCell> extends UiComponent {
  itemPrefab!: Need<() => Node>;
  listPanel!: Need<Node>;
  /**
   * Cell i shows game i; there are no gaps.
   */
  private readonly itemList: Cell[] = [];

  protected abstract findCell(node: Node): Cell;

  /**
   * Going from five games to three refills cells 0 to 2 and destroys the other two. An empty list
   * removes every cell.
   */
  updateAdList(games: readonly PromotedGame[]): void {
    for (const [i, game] of games.entries()) this.getItem(i).init(game);
    this.removeItems(games.length);
  }

  private getItem(index: number): Cell {
    // Creates a cell only where none exists yet, so `findCell` runs once for each node.
    this.itemList[index] ??= this.findCell(this.listPanel.attach(this.itemPrefab()));
    return this.itemList[index];
  }

  /** Removes the cells from index `count` on. */
  private removeItems(count: number): void {
    for (const { node } of this.itemList.splice(count)) node.destroy();
  }
}
