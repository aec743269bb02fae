// State for drawing a node: its transform on the screen, and inherited values.
import type { GlyphAtlas } from './GlyphAtlas';
import type { QuadBatch, Transform } from './QuadBatch';
import { newTransform } from './QuadBatch';
import type { Sheets } from './Sheets';

export class Pen {
  transform: Transform = newTransform();
  /** 0 to 1, including the opacity of all nodes above. */
  opacity = 1;
  /** Desaturation, 0 to 1. */
  grey = 0;

  constructor(
    readonly quads: QuadBatch,
    readonly sheets: Pick<Sheets, 'region'>,
    readonly glyphs: Pick<GlyphAtlas, 'face' | 'glyph'>,
  ) {}
}
