// Breaks texts into lines and places them. The renderer draws what stands here; nothing measures again.
import { advanceOf, widthOf } from './font';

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

/** Closing marks stay with the letter before them. */
const NEVER_FIRST = '，。！？；：、）》」』】”’…,.!?;:)%';

export interface LayoutOptions {
  /** Where lines break; none: only at line ends in the text. */
  width?: number;
  lineHeight?: number;
  align?: Align;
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
  const lines: Line[] = [];
  let line: Line = { runs: [], width: 0, size: runs[0]?.size ?? 0 };
  const endLine = (size: number) => {
    lines.push(line);
    line = { runs: [], width: 0, size };
  };
  for (const run of runs) {
    const paragraphs = run.text.split('\n');
    paragraphs.forEach((paragraph, i) => {
      if (i > 0) endLine(run.size);
      for (const piece of limit === undefined ? [paragraph] : pieces(paragraph)) {
        const width = widthOf(piece) * run.size;
        if (limit !== undefined && line.width > 0 && line.width + width > limit + 0.01) endLine(run.size);
        append(line, piece, width, run);
      }
    });
  }
  lines.push(line);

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

function append(line: Line, text: string, width: number, run: Run): void {
  if (text === '') return;
  const last = line.runs.at(-1);
  line.size = Math.max(line.size, run.size);
  if (last && last.size === run.size && last.color === run.color) {
    last.text += text;
    last.width += width;
  } else {
    const placed: PlacedRun = { text, size: run.size, x: line.width, y: 0, width };
    if (run.color !== undefined) placed.color = run.color;
    line.runs.push(placed);
  }
  line.width += width;
}

/** The least pieces that a line may be broken into: a Chinese character, or a word with the space after it. */
function pieces(text: string): string[] {
  const found: string[] = [];
  let word = '';
  for (const letter of text) {
    const wide = letter > '\u2e7f';
    if (NEVER_FIRST.includes(letter) && word === '' && found.length > 0) {
      found[found.length - 1] += letter;
    } else if (wide) {
      if (word) found.push(word);
      found.push(letter);
      word = '';
    } else {
      word += letter;
      if (letter === ' ') {
        found.push(word);
        word = '';
      }
    }
  }
  if (word) found.push(word);
  return found;
}

/** The size at which the text fits a box, at most its own. */
export function shrinkToFit(text: string, size: number, width: number, height: number, lineHeight?: number): number {
  const lines = text.split('\n');
  const widest = Math.max(...lines.map(widthOf)) * size;
  const high = lines.length * (lineHeight ?? size * LINE_HEIGHT);
  return size * Math.min(1, width / (widest || 1), height / (high || 1));
}

export { advanceOf };
