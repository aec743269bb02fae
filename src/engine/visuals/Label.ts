// Text in one style. By default, its node takes the text's size.
import { Component } from '../component';
import type { Visual } from '../node';
import { widthOf } from '../text/font';
import { type Align, LINE_HEIGHT, layoutText, shrinkToFit, type TextLayout } from '../text/layout';

/**
 * `grow`: the node takes the text's size; `wrap`: lines break at the node's width; `shrink`: the text shrinks to the
 * node.
 */
export type TextFit = 'grow' | 'wrap' | 'shrink';

export interface Outline {
  color: number;
  width: number;
}

export interface Shadow {
  color: number;
  x: number;
  y: number;
}

/**
 * Setters that affect the size call `measure`, which drops the old layout and resizes the node.
 * `layout` places the text again only when it is read and nothing valid is kept.
 */
export class Label extends Component implements Visual {
  readonly visualKind: string = 'label';
  outline: Outline | undefined;
  shadow: Shadow | undefined;
  bold = false;
  /**
   * A plain field without a setter; `layout` notices a change by comparing it with `placedAs`.
   */
  align: Align = 'center';
  /** Without markup, so that the width of a single line is the sum of its letters. */
  protected readonly isPlain: boolean = true;
  private shown = '';
  private letterSize = 26;
  private lineGap: number | undefined;
  private fitting: TextFit = 'grow';
  private placed: TextLayout | undefined;
  /**
   * Node size and alignment for which `placed` was made; if any of them differs, `placed` is
   * stale.
   */
  private placedAs: { width: number; height: number; align?: Align } = { width: 0, height: 0 };

  get text(): string {
    return this.shown;
  }

  set text(text: string) {
    // Null and undefined become an empty text, and numbers become strings, so the comparison below
    // is between strings.
    const next = String(text ?? '');
    if (next === this.shown) return;
    this.shown = next;
    this.measure();
  }

  get size(): number {
    return this.letterSize;
  }

  set size(size: number) {
    this.letterSize = size;
    this.measure();
  }

  get lineHeight(): number | undefined {
    return this.lineGap;
  }

  set lineHeight(height: number | undefined) {
    this.lineGap = height;
    this.measure();
  }

  get fit(): TextFit {
    return this.fitting;
  }

  set fit(fit: TextFit) {
    this.fitting = fit;
    this.measure();
  }

  override onLoad(): void {
    this.node.visual = this;
    this.measure();
  }

  get layout(): TextLayout {
    const { node, placed, placedAs } = this;
    const isSame = placedAs.width === node.width && placedAs.height === node.height && placedAs.align === this.align;
    return placed && isSame ? placed : this.keep(this.place());
  }

  /**
   * Reads the node's size at the time of the call, so `measure` must resize the node first, or the
   * kept layout would count as stale at once.
   */
  private keep(layout: TextLayout): TextLayout {
    const { node, align } = this;
    this.placed = layout;
    this.placedAs = { width: node.width, height: node.height, align };
    return layout;
  }

  protected place(): TextLayout {
    const { width, height } = this.node;
    const { lineGap: lineHeight, align } = this;
    const size =
      this.fitting === 'shrink' ? shrinkToFit(this.shown, this.letterSize, width, height, lineHeight) : this.letterSize;
    const layout = layoutText([{ text: this.shown, size }], {
      align,
      ...(lineHeight !== undefined && { lineHeight }),
      ...(this.fitting === 'wrap' && { width }),
    });
    return this.fitting === 'shrink' ? center(layout, align, width, height) : layout;
  }

  private measure(): void {
    this.placed = undefined;
    // Without a node there is nothing to size yet; `onLoad` measures again. A shrinking text never
    // resizes its node, because it takes its own size from it.
    if (!this.node || this.fitting === 'shrink') return;
    // Shortcut without a layout, for numbers that change every frame.
    if (this.fitting === 'grow' && this.isPlain && !this.shown.includes('\n')) {
      // Gives the same size as a layout of one line: at size 26 without a line height, the height
      // is 26 * 1.25 = 32.5.
      this.node.setSize(widthOf(this.shown) * this.letterSize, this.lineGap ?? this.letterSize * LINE_HEIGHT);
      return;
    }
    const layout = this.place();
    this.node.setSize(this.fitting === 'grow' ? layout.width : this.node.width, layout.height);
    this.keep(layout);
  }
}

/**
 * Moves the finished block as a whole; its lines are already aligned with each other. A block of
 * 120 by 30 centred in a node of 200 by 50 moves by 40 and 10.
 */
function center(layout: TextLayout, align: Align, width: number, height: number): TextLayout {
  const x = align === 'left' ? 0 : (width - layout.width) * (align === 'center' ? 0.5 : 1);
  const y = (height - layout.height) / 2;
  return { width, height, runs: layout.runs.map((run) => ({ ...run, x: run.x + x, y: run.y + y })) };
}
