// Breaks texts into lines and places them. The renderer draws what stands here; nothing measures again.
import { widthOf } from './font';
import { evenLines, fullLines, piecesOf } from './lineBreaks';

/** A stretch of text in one look. */
export interface Run {
  text: string;
  size: number;
  /** None: the colour of the node. */
  color?: number;
}

export interface PlacedRun extends Run {
  /** From the left edge of the text's box. */
  x: number;
  /** The base line, from the upper edge of the text's box; downwards. */
  y: number;
  width: number;
}

export interface TextLayout {
  width: number;
  height: number;
  runs: PlacedRun[];
}

export type Align = 'left' | 'center' | 'right';

/** Of a line's height, how much lies above the base line. */
const ABOVE = 0.8;

export const LINE_HEIGHT = 1.25;

export interface LayoutOptions {
  /** Where lines break; none: only at line ends in the text. */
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

/** With line ends where they read best, for a text that is written letter by letter or stands at the left. */
export function inLines(text: string, size: number, width: number): string {
  const { runs } = layoutText([{ text, size }], { width, align: 'center' });
  return runs.map((line) => line.text).join('\n');
}

/** The size at which the text fits a box, at most its own. */
export function shrinkToFit(text: string, size: number, width: number, height: number, lineHeight?: number): number {
  const lines = text.split('\n');
  const widest = Math.max(...lines.map(widthOf)) * size;
  const high = lines.length * (lineHeight ?? size * LINE_HEIGHT);
  return size * Math.min(1, width / (widest || 1), height / (high || 1));
}
