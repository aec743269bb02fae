// Metrics of the game's font. Layout uses them in both hosts, so that lines also break the same without a renderer.

export interface Font {
  family: string;
  unitsPerEm: number;
  ascent: number;
  /** Below the base line, as a positive number. */
  descent: number;
  /** By character, in font units; all others have `fallbackWidth`. */
  widths: Readonly<Record<string, number>>;
  fallbackWidth: number;
}

let current: Font = {
  family: 'sans-serif',
  unitsPerEm: 1,
  ascent: 0.88,
  descent: 0.12,
  widths: {},
  fallbackWidth: 0.6,
};
let advances = new Map<string, number>();

export function setFont(font: Font): void {
  current = font;
  advances = new Map(Object.entries(font.widths).map(([letter, width]) => [letter, width / font.unitsPerEm]));
}

export function font(): Font {
  return current;
}

/** Width of one character at size 1. */
export function advanceOf(letter: string): number {
  return advances.get(letter) ?? current.fallbackWidth / current.unitsPerEm;
}

/** Width of a line of text at size 1. */
export function widthOf(text: string): number {
  let width = 0;
  for (const letter of text) width += advances.get(letter) ?? current.fallbackWidth / current.unitsPerEm;
  return width;
}
