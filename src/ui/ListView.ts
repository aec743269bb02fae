// Recycled list: creates only the cells near the visible part and reuses those that scroll out. Set the records of the
// adapter, then call `setAdapter`.
import { Component, type Need } from '../engine/component';
import { attempt, log } from '../engine/log';
import type { Node, Point } from '../engine/node';
import { Pool } from '../engine/pool';
import type { ScrollView } from '../engine/widgets/ScrollView';
import type { ListAdapter } from './ListAdapter';
import { ListItem } from './ListItem';

const SCROLL_SECONDS = 1;
const MIN_CELL = 10;

/** Left, top, right and bottom margin, in this order. */
interface Margin {
  x: number;
  y: number;
  width: number;
  height: number;
}

export class ListView extends Component {
  itemTemplate: (() => Node) | undefined;
  margin: Margin = { x: 0, y: 0, width: 0, height: 0 };
  /** Gaps between columns and between rows. */
  spacing: Point = { x: 0, y: 0 };
  /** Extra rows on each side of the visible ones. */
  spawnCount = 2;
  /** Cells per row; in a horizontal list, cells per column. */
  column = 1;
  /** If set, the list scrolls until only this number of rows remains, with empty space below. 0: it ends as usual. */
  lastRows = 0;
  scrollView: Need<ScrollView> | undefined;

  adapter: ListAdapter<any> | undefined;
  private horizontal = false;
  private itemWidth = 0;
  private itemHeight = 0;
  private waiting: (() => void) | undefined;
  private items = new Pool();
  /** Attached cells by record index. */
  private cells = new Map<number, Node>();
  /** Indices of the cells that show current data. */
  private filledIds = new Set<number>();
  /** Record shown by each cell. */
  private readonly records = new WeakMap<Node, unknown>();
  private lastStartIndex = -1;
  private scrollTopNotifyed = false;
  private scrollBottomNotifyed = false;
  private isReleased = false;
  private pullDownCallback: (() => void) | undefined;
  private pullUpCallback: (() => void) | undefined;

  override onLoad(): void {
    const { scrollView } = this;
    if (!scrollView) {
      log.error('ListView need a scrollView for showing.');
      return;
    }
    const { content } = scrollView;
    this.horizontal = scrollView.horizontal;
    scrollView.vertical = !this.horizontal;
    content.anchorX = this.horizontal ? 0 : 0.5;
    content.anchorY = this.horizontal ? 0.5 : 1;
    scrollView.events.on('RELEASED', this.onReleased, this);
    this.measure();
    this.waiting?.();
  }

  setAdapter(adapter: ListAdapter<any> | undefined, position?: string): void {
    this.adapter = adapter;
    if (!adapter) {
      log.warn('adapter 为空.');
      return;
    }
    if (!this.itemTemplate) {
      log.error('Listview 未设置待显示的Item模板.');
      return;
    }
    // `onLoad` of a panel runs before that of its children, so the cell size may still be unknown.
    this.waiting = this.itemHeight > 0 ? undefined : () => this.setAdapter(adapter, position);
    if (this.waiting) return;
    this.notifyUpdate(position);
    this.updateView(0);
  }

  /** Call it after replacing the records. Scrolls to the start or the end. */
  notifyUpdate(position?: string): void {
    if (!this.adapter || !this.scrollView) return;
    this.forgetRecords();
    if (position === 'bottom') this.scrollToEnd(0);
    else this.scrollToStart(0);
  }

  /** Call it after changing, adding or removing some records. Keeps the scroll position and the cell of each record. */
  refresh(): void {
    const { adapter, scrollView } = this;
    if (!adapter || !scrollView || this.waiting) return;
    this.forgetRecords();
    this.followRecords(adapter);
    const axis = this.horizontal ? 'x' : 'y';
    const at = Math.min(Math.max(0, scrollView.offset[axis]), scrollView.maxOffset[axis]);
    this.lastStartIndex = Math.floor(at / this.step);
    this.updateView(this.lastStartIndex);
  }

  updateItem(index: number): void {
    const cell = this.cells.get(index);
    if (cell) this.bind(cell, index);
  }

  getItemByIndex(index: number): ListItem | undefined {
    return this.cells.get(index)?.get(ListItem);
  }

  /** Scrolls the record's row to the start of the view, as far as the list reaches. */
  scrollToItem(index: number): void {
    const offset = Math.floor(index / this.column) * this.step;
    this.scrollView?.scrollTo(this.horizontal ? { x: offset } : { y: offset });
  }

  scrollToTop(animated = false): void {
    this.scrollView?.scrollToTop(animated ? SCROLL_SECONDS : 0);
  }

  scrollToBottom(animated = false): void {
    this.scrollView?.scrollToBottom(animated ? SCROLL_SECONDS : 0);
  }

  scrollToLeft(animated = false): void {
    this.scrollView?.scrollToShare({ x: 0 }, animated ? SCROLL_SECONDS : 0);
  }

  scrollToRight(animated = false): void {
    this.scrollView?.scrollToShare({ x: 1 }, animated ? SCROLL_SECONDS : 0);
  }

  /** The callback runs once per touch, when the list is pulled beyond its start. */
  pullDown(callback: () => void, target?: object): void {
    this.pullDownCallback = callback.bind(target);
  }

  /** The callback runs when the end of the list becomes visible. */
  pullUp(callback: () => void, target?: object): void {
    this.pullUpCallback = callback.bind(target);
  }

  getItemIndex(distance: number): number {
    return Math.floor(Math.abs(distance) / (this.itemHeight + this.spacing.y));
  }

  getPositionInView(node: Node): Point {
    return this.scrollView ? this.scrollView.node.fromWorld(node.toWorld()) : { x: 0, y: 0 };
  }

  /** `lateUpdate` runs after the scroll view has moved in this frame. */
  override lateUpdate(): void {
    this.checkNeedUpdate();
  }

  override onDestroy(): void {
    this.items.clear();
  }

  private get step(): number {
    return this.horizontal ? this.itemWidth + this.spacing.x : this.itemHeight + this.spacing.y;
  }

  private get gap(): number {
    return this.horizontal ? this.spacing.x : this.spacing.y;
  }

  private get visibleItemCount(): number {
    const { margin } = this;
    const { width, height } = this.scrollView!.node;
    const room = this.horizontal ? width - margin.x - margin.width : height - margin.y - margin.height;
    return Math.ceil((room + this.gap) / this.step);
  }

  private get spareRows(): number {
    return this.spawnCount || 2;
  }

  private measure(): void {
    if (!this.itemTemplate) return;
    const cell = this.itemTemplate();
    if (!(this.horizontal ? cell.width : cell.height)) {
      log.error(`The cells of ${this.node.path} need a size of their own: they would lie on top of each other.`);
    }
    this.itemWidth = cell.width || MIN_CELL;
    this.itemHeight = cell.height || MIN_CELL;
    this.items.put(cell);
  }

  private forgetRecords(): void {
    const { margin, lastRows } = this;
    const { node, content } = this.scrollView!;
    this.filledIds.clear();
    this.lastStartIndex = -1;
    const rows = Math.ceil(this.adapter!.getCount() / this.column);
    const side = this.horizontal ? 'width' : 'height';
    const before = this.horizontal ? margin.x : margin.y;
    const length = before + rows * this.step - this.gap + margin[side];
    const least = lastRows && (rows - lastRows) * this.step + node[side];
    content[side] = Math.max(length, least);
  }

  /** Moves cells to the new index of their record. Refilling them would cause flicker. */
  private followRecords(adapter: ListAdapter): void {
    const cellOf = new Map<unknown, Node>();
    for (const cell of this.cells.values()) {
      const record = this.records.get(cell);
      if (cellOf.has(record)) this.items.put(cell);
      else cellOf.set(record, cell);
    }
    this.cells.clear();
    for (let index = 0; index < adapter.getCount() && cellOf.size > 0; index++) {
      const record = adapter.getItem(index);
      const cell = cellOf.get(record);
      if (!cell) continue;
      cellOf.delete(record);
      this.place(cell, index);
    }
    for (const cell of cellOf.values()) this.items.put(cell);
  }

  private onReleased(): void {
    this.isReleased = true;
  }

  /** Enables the pull callbacks again, but only once the released list has sprung back. */
  private forgetPull(at: number, longest: number): void {
    if (!this.isReleased || at < 0 || at > longest) return;
    this.isReleased = false;
    this.scrollTopNotifyed = false;
    this.scrollBottomNotifyed = false;
  }

  private scrollToStart(seconds: number): void {
    this.scrollView?.scrollTo({ x: 0, y: 0 }, seconds);
  }

  private scrollToEnd(seconds: number): void {
    this.scrollView?.scrollTo(this.scrollView.maxOffset, seconds);
  }

  private checkNeedUpdate(): void {
    const { adapter, scrollView } = this;
    if (!adapter || !scrollView || !this.itemTemplate) return;
    const axis = this.horizontal ? 'x' : 'y';
    const at = scrollView.offset[axis];
    this.forgetPull(at, scrollView.maxOffset[axis]);
    const start = Math.floor(at / this.step);
    if (start < 0) {
      if (!this.scrollTopNotifyed) {
        this.scrollTopNotifyed = true;
        this.tell(this.pullDownCallback);
      }
      return;
    }
    if (start > 0) this.scrollTopNotifyed = false;
    if (start === this.lastStartIndex) return;
    this.lastStartIndex = start;
    this.updateView(start);
  }

  private updateView(startRow: number): void {
    const { column, spareRows } = this;
    const count = this.adapter!.getCount();
    const first = startRow * column;
    let last = (startRow + this.visibleItemCount + spareRows) * column;
    if (count <= last) {
      last = count - 1;
      if (count > first && !this.scrollBottomNotifyed) {
        this.scrollBottomNotifyed = true;
        this.tell(this.pullUpCallback);
      }
    } else this.scrollBottomNotifyed = false;

    for (const [index, cell] of this.cells) {
      if (index >= (startRow - spareRows) * column && index <= last) continue;
      this.items.put(cell);
      this.cells.delete(index);
      this.filledIds.delete(index);
    }
    for (let index = first; index <= last; index++) if (!this.filledIds.has(index)) this.fill(index);
  }

  private fill(index: number): void {
    let cell = this.cells.get(index);
    if (!cell) {
      cell = this.items.take() ?? this.itemTemplate!();
      this.place(cell, index);
      // Attach the cell first, so that its `onLoad` runs before it gets data.
      this.scrollView!.content.attach(cell);
    }
    this.filledIds.add(index);
    this.bind(cell, index);
  }

  private bind(cell: Node, index: number): void {
    this.records.set(cell, this.adapter!.getItem(index));
    attempt(() => this.adapter!.getView(cell, index));
  }

  private place(cell: Node, index: number): void {
    const { margin, spacing, column, itemWidth, itemHeight } = this;
    const { content } = this.scrollView!;
    const along = Math.floor(index / column);
    const across = index % column;
    this.cells.set(index, cell);
    cell.name = `item_${index}`;
    // Where cells overlap, the later one lies on top.
    cell.zIndex = index;
    if (this.horizontal) {
      cell.x = itemWidth * (along + 0.5) + spacing.x * along + margin.x;
      cell.y = column === 1 ? 0 : margin.y + itemHeight / 2 + (itemHeight + spacing.y) * across - content.height / 2;
    } else {
      cell.x = column === 1 ? 0 : margin.x + itemWidth / 2 + (itemWidth + spacing.x) * across - content.width / 2;
      cell.y = -(margin.y + itemHeight * (along + 0.5) + spacing.y * along);
    }
  }

  private tell(callback: (() => void) | undefined): void {
    if (callback && this.adapter!.getCount() > 0) attempt(callback);
  }
}
