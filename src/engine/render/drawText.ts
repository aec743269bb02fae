// Draws texts from single letters: first all shadows, then all outlines, so that no outline covers a letter.
import type { Node } from '../node';
import { screen } from '../screen';
import { advanceOf } from '../text/font';
import type { PlacedRun } from '../text/layout';
import type { Label } from '../visuals/Label';
import type { Pen } from './Pen';

/**
 * Scales at which letters are drawn. Scaled texts use the next larger one, so that animations don't draw new letters in
 * every frame. Larger texts only fly by, so their letters are enlarged.
 */
const SCALES = [0.5, 1, 1.5];
/** Letters enlarged by this factor still look sharp. */
const STRETCH = 1.12;

export function drawText(label: Label, node: Node, pen: Pen): void {
  if (label.text === '') return;
  const { quads, transform } = pen;
  const { outline, shadow, bold, size, layout } = label;
  // The larger axis counts, so that the letters of a text that unfolds are drawn only once, at full sharpness.
  const scale = Math.max(Math.hypot(transform[0]!, transform[1]!), Math.hypot(transform[2]!, transform[3]!));
  const finest = SCALES.find((one) => one * STRETCH >= scale) ?? SCALES.at(-1)!;
  const left = -node.anchorX * node.width;
  const top = (1 - node.anchorY) * node.height;
  // Letters, outlines and shadows extend beyond the box.
  const right = left + layout.width;
  const bottom = top - layout.height;
  if (quads.hides(transform, left - size, right + size, bottom - size, top + size)) return;
  const border = outline?.width ?? 0;
  const each = (color: number | undefined, width: number, x: number, y: number) => {
    for (const run of layout.runs) {
      quads.tint(color ?? run.color ?? node.color, pen.opacity);
      drawRun(run, left + x, top + y, width, bold, finest, pen);
    }
  };
  quads.light(0, 0, pen.grey);
  if (shadow) each(shadow.color, border, shadow.x, shadow.y);
  if (outline) each(outline.color, border, 0, 0);
  each(undefined, 0, 0, 0);
}

function drawRun(
  run: PlacedRun,
  left: number,
  top: number,
  border: number,
  bold: boolean,
  scale: number,
  pen: Pen,
): void {
  const { quads, glyphs, transform } = pen;
  const size = Math.max(4, Math.round(run.size * screen.sharpness * scale));
  /** Design units per pixel of the drawn letter. */
  const unit = run.size / size;
  const face = glyphs.face(size, bold, border / unit);
  let x = left + run.x;
  const y = top - run.y;
  for (const letter of run.text) {
    const region = face.get(letter) ?? glyphs.glyph(face, letter, size, bold, border / unit);
    if (region) {
      const [x0, x1] = [x + region.left * unit, x + region.right * unit];
      quads.part(transform, region, x0, x1, y + region.bottom * unit, y + region.top * unit, 0, 1, 0, 1);
    }
    x += advanceOf(letter) * run.size;
  }
}
