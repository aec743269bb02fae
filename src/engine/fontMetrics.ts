// The display font in numbers, so that texts take the same room with and without a screen.

export interface FontMetrics {
  family: string;
  url: string;
  unitsPerEm: number;
  /** Above and below the base line, both positive, in the font's units. */
  ascent: number;
  descent: number;
  /** How far each character moves the pen, in the font's units. */
  widths: Record<string, number>;
  /** For characters that the font lacks. */
  fallbackWidth: number;
}
