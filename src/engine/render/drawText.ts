// Texts from single letters: shadows first, then borders, then the letters, so that no border covers a letter.
import type { Node } from '../node';
import { screen } from '../screen';
import { advanceOf } from '../text/font';
import type { PlacedRun } from '../text/layout';
import type { Label } from '../visuals/Label';
import type { Pen } from './Pen';

/**
 * Texts that grow and shrink are drawn from the letters of the next larger one of these, not from ever new ones. What is
 * larger than the last only flies by, and drawing its letters would hold up the frame.
 */
const SCALES = [0.5, 1, 1.5];
/** So much larger they still look sharp. */
const STRETCH = 1.12;

export function drawText(label: Label, node: Node, pen: Pen): void {
  if (label.text === '') return;
  const { quads, place } = pen;
  const { outline, shadow, bold, size, layout } = label;
  // Of a text that unrolls the height: its letters are drawn once, and as sharp as they will be.
  const scale = Math.max(Math.hypot(place[0]!, place[1]!), Math.hypot(place[2]!, place[3]!));
  const finest = SCALES.find((one) => one * STRETCH >= scale) ?? SCALES.at(-1)!;
  const left = -node.anchorX * node.width;
  const top = (1 - node.anchorY) * node.height;
  // Letters, borders and shadows stand over the edges of the box.
  const right = left + layout.width;
  const bottom = top - layout.height;
  if (quads.hides(place, left - size, right + size, bottom - size, top + size)) return;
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
  const { quads, letters, place } = pen;
  const size = Math.max(4, Math.round(run.size * screen.sharpness * scale));
  /** Design units a pixel of the drawn letter. */
  const unit = run.size / size;
  const face = letters.face(size, bold, border / unit);
  let x = left + run.x;
  const y = top - run.y;
  for (const letter of run.text) {
    const cut = face.get(letter) ?? letters.letter(face, letter, size, bold, border / unit);
    if (cut) {
      const [x0, x1] = [x + cut.left * unit, x + cut.right * unit];
      quads.part(place, cut, x0, x1, y + cut.bottom * unit, y + cut.top * unit, 0, 1, 0, 1);
    }
    x += advanceOf(letter) * run.size;
  }
}
