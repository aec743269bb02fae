// Provides the records of a `ListView`.
import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import { ListItem } from './ListItem';

/**
 * Supplies a `ListView` with its record count and fills cells by index. Replacing the records
 * redraws nothing by itself; the view must be told.
 */
export class ListAdapter<T = unknown> extends Component {
  dataSet: readonly T[] = [];

  setDataSet(data: readonly T[]): void {
    this.dataSet = data;
  }

  getCount(): number {
    return this.dataSet.length;
  }

  getItem(index: number): T | undefined {
    return this.dataSet[index];
  }

  getView(cell: Node, index: number): Node {
    this.updateView(cell, index);
    return cell;
  }

  updateView(cell: Node, index: number): void {
    // A cell without a `ListItem` is left unchanged.
    cell.get(ListItem)?.setData(this.getItem(index), index);
  }
}
