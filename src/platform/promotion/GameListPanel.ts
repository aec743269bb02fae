// A panel that lists promoted games. Cells are kept from one opening to the next.
import type { Component, Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { UiComponent } from '../../ui/UiComponent';
import type { PromotedGame } from '../wechat/runtime';

/** What shows one of them. */
export interface GameCell extends Component {
  init(game: PromotedGame): void;
}

export abstract class GameListPanel<Cell extends GameCell> extends UiComponent {
  /** Makes a cell. */
  itemPrefab!: Need<() => Node>;
  listPanel!: Need<Node>;
  private readonly itemList: Cell[] = [];

  protected abstract findCell(node: Node): Cell;

  updateAdList(games: readonly PromotedGame[]): void {
    for (const [i, game] of games.entries()) this.getItem(i).init(game);
    this.removeItems(games.length);
  }

  private getItem(index: number): Cell {
    this.itemList[index] ??= this.findCell(this.listPanel.attach(this.itemPrefab()));
    return this.itemList[index];
  }

  /** All beyond so many. */
  private removeItems(count: number): void {
    for (const { node } of this.itemList.splice(count)) node.destroy();
  }
}
