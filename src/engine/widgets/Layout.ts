// Arranges its node's children in a row, a column or a grid, and follows their sizes.
import { Component } from '../component';
import type { Node } from '../node';

export type LayoutKind = 'row' | 'column' | 'grid';

export class Layout extends Component {
  kind: LayoutKind = 'row';
  gapX = 0;
  gapY = 0;
  padX = 0;
  padY = 0;
  /** Alignment across the direction; in a grid, of each row. */
  align: 'start' | 'center' | 'end' = 'center';
  /** Fits the node to its content, for a grid only in height. Otherwise the content is centred. */
  hug = true;
  /** Size across the direction as set by others. `hug` never shrinks the node below it. */
  private least = 0;
  /** Size across the direction as last set by this layout. */
  private grown = 0;
  /** Sizes at the last layout, to detect changes. */
  private seen: unknown[] = [];

  override onEnable(): void {
    this.refresh();
  }

  override lateUpdate(): void {
    this.follow();
  }

  /** Updates the layout if something has changed. */
  follow(): void {
    if (!this.enabled) return;
    this.followInside();
    const now = this.sizes();
    if (now.length !== this.seen.length || now.some((value, i) => value !== this.seen[i])) this.place();
  }

  /** Updates the layout now, for callers that need the size at once. */
  refresh(): void {
    this.followInside();
    this.place();
  }

  /** Updates nested layouts first, because their sizes count here. */
  private followInside(): void {
    for (const child of this.node.children) if (child.active) child.get(Layout)?.follow();
  }

  private place(): void {
    const children = this.node.children.filter((child) => child.active);
    if (this.kind === 'grid') this.placeRows(children);
    else this.placeLine(children, this.kind === 'row');
    this.seen = this.sizes();
  }

  private sizes(): unknown[] {
    // Attaching creates a new list, which also reveals a child that left, moved and came back.
    const sizes: unknown[] = [this.node.children, this.node.width, this.node.height];
    for (const child of this.node.children) {
      if (child.active) sizes.push(child, widthOf(child), heightOf(child));
    }
    return sizes;
  }

  private placeLine(children: readonly Node[], row: boolean): void {
    const { node } = this;
    const gap = row ? this.gapX : this.gapY;
    const pad = row ? this.padX : this.padY;
    let total = Math.max(0, children.length - 1) * gap;
    let across = 0;
    for (const child of children) {
      total += row ? widthOf(child) : heightOf(child);
      across = Math.max(across, row ? heightOf(child) : widthOf(child));
    }
    if (this.hug) {
      const size = row ? node.height : node.width;
      if (size !== this.grown) this.least = size;
      this.grown = Math.max(this.least, across + 2 * (row ? this.padY : this.padX));
      if (row) node.setSize(total + 2 * pad, this.grown);
      else node.setSize(this.grown, total + 2 * pad);
    }
    const length = row ? node.width : node.height;
    const free = length - 2 * pad - total;
    let at = pad + free / 2;
    for (const child of children) {
      if (row) {
        put(child, node, at, (node.height - heightOf(child)) * SHARE[this.align]);
        at += widthOf(child) + gap;
      } else {
        put(child, node, (node.width - widthOf(child)) * SHARE[this.align], at);
        at += heightOf(child) + gap;
      }
    }
  }

  private placeRows(children: readonly Node[]): void {
    const { node, gapX, gapY, padX, padY } = this;
    const room = node.width - 2 * padX;
    const rows: Node[][] = [];
    let width = Number.POSITIVE_INFINITY;
    for (const child of children) {
      if (width + gapX + widthOf(child) > room + 0.01) {
        rows.push([]);
        width = -gapX;
      }
      rows.at(-1)!.push(child);
      width += gapX + widthOf(child);
    }
    const heights = rows.map((row) => Math.max(...row.map(heightOf)));
    if (this.hug) {
      node.height = heights.reduce((sum, height) => sum + height, Math.max(0, rows.length - 1) * gapY) + 2 * padY;
    }
    let top = padY;
    rows.forEach((row, i) => {
      const rowWidth = row.reduce((sum, child) => sum + widthOf(child), (row.length - 1) * gapX);
      let left = padX + (room - rowWidth) * SHARE[this.align];
      for (const child of row) {
        put(child, node, left, top);
        left += widthOf(child) + gapX;
      }
      top += heights[i]! + gapY;
    });
  }
}

const SHARE = { start: 0, center: 0.5, end: 1 };

function widthOf(node: Node): number {
  return node.width * Math.abs(node.scaleX);
}

function heightOf(node: Node): number {
  return node.height * Math.abs(node.scaleY);
}

/** Positions the child's box by its distance from the parent's left and upper edges. */
function put(child: Node, parent: Node, left: number, top: number): void {
  child.x = -parent.width * parent.anchorX + left + widthOf(child) * child.anchorX;
  child.y = parent.height * (1 - parent.anchorY) - top - heightOf(child) * (1 - child.anchorY);
}
