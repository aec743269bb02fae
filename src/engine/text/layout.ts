// Breaks texts into lines and places them. The renderer uses the result without measuring again.
import { widthOf } from './font';
import { evenLines, fullLines, piecesOf } from './lineBreaks';

export interface Run {
  text: string;
  size: number;
  /** By default the node's colour. */
  color?: number;
}

export interface PlacedRun extends Run {
  /** From the left edge of the text's box. */
  x: number;
  /** Base line, measured down from the upper edge of the text's box. */
  y: number;
  width: number;
}

export interface TextLayout {
  width: number;
  height: number;
  runs: PlacedRun[];
}

export type Align = 'left' | 'center' | 'right';

/** Share of the font size above the base line. */
const ABOVE = 0.8;

export const LINE_HEIGHT = 1.25;

export interface LayoutOptions {
  /** Maximum width of a line. Without it, lines break only at line ends in the text. */
  width?: number;
  lineHeight?: number;
  align?: Align;
}

interface Piece {
  text: string;
  width: number;
  run: Run;
}

interface Line {
  runs: PlacedRun[];
  width: number;
  size: number;
}

export function layoutText(
  runs: readonly Run[],
  { width: limit, lineHeight, align = 'left' }: LayoutOptions,
): TextLayout {
  const paragraphs: Piece[][] = [[]];
  for (const run of runs) {
    run.text.split('\n').forEach((paragraph, i) => {
      if (i > 0) paragraphs.push([]);
      const pieces = limit === undefined || paragraph === '' ? [paragraph] : piecesOf(paragraph);
      for (const text of pieces) paragraphs.at(-1)!.push({ text, width: widthOf(text) * run.size, run });
    });
  }
  const breakUp = align === 'center' ? evenLines : fullLines;
  const lines = (limit === undefined ? paragraphs : paragraphs.flatMap((pieces) => breakUp(pieces, limit + 0.01))).map(
    toLine,
  );

  const width = limit ?? Math.max(0, ...lines.map((each) => each.width));
  let top = 0;
  const placed: PlacedRun[] = [];
  for (const { runs: lineRuns, width: lineWidth, size } of lines) {
    const height = lineHeight ?? size * LINE_HEIGHT;
    const shift = align === 'left' ? 0 : (width - lineWidth) * (align === 'center' ? 0.5 : 1);
    for (const run of lineRuns)
      placed.push({ ...run, x: run.x + shift, y: top + (height - size) / 2 + size * ABOVE + size * 0.04 });
    top += height;
  }
  return { width, height: top, runs: placed };
}

function toLine(pieces: readonly Piece[]): Line {
  const line: Line = { runs: [], width: 0, size: Math.max(0, ...pieces.map(({ run }) => run.size)) };
  for (const { text, width, run } of pieces) {
    if (text === '') continue;
    const last = line.runs.at(-1);
    if (last && last.size === run.size && last.color === run.color) {
      last.text += text;
      last.width += width;
    } else line.runs.push({ ...run, text, x: line.width, y: 0, width });
    line.width += width;
  }
  return line;
}

/** Inserts line breaks where they read best, for text that is typed letter by letter or left-aligned. */
export function inLines(text: string, size: number, width: number): string {
  const { runs } = layoutText([{ text, size }], { width, align: 'center' });
  return runs.map((line) => line.text).join('\n');
}

/** Largest font size, up to `size`, at which the text fits the box. */
export function shrinkToFit(text: string, size: number, width: number, height: number, lineHeight?: number): number {
  const lines = text.split('\n');
  const widest = Math.max(...lines.map(widthOf)) * size;
  const high = lines.length * (lineHeight ?? size * LINE_HEIGHT);
  return size * Math.min(1, width / (widest || 1), height / (high || 1));
}
