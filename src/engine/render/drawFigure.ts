// Draws figures: each part is a picture with its own transform.
import { bundlePictures } from '../bundles';
import { multiply } from '../colors';
import type { Look } from '../figure/FigurePlayer';
import { PART } from '../figure/pose';
import { ALPHA, PICTURE, TINT } from '../figure/tracks';
import type { Node } from '../node';
import type { Afterimage, Figure, FigureTwin, Rim } from '../visuals/Figure';
import type { Pen } from './Pen';
import { multiplyTransforms, newTransform } from './QuadBatch';
import type { TextureRegion } from './Texture';

export function drawFigure(figure: Figure | FigureTwin, node: Node, pen: Pen): void {
  const look = figure.player?.look();
  if (!look) return;
  if (figure.rim) drawRim(look, figure.bundle, figure.rim, pen);
  pen.quads.light(figure.glow, figure.glowStrength * pen.opacity, pen.grey);
  drawLook(look, figure.bundle, node, pen);
}

export function drawAfterimage({ look, bundle }: Afterimage, node: Node, pen: Pen): void {
  if (!look) return;
  pen.quads.light(0, 0, pen.grey);
  drawLook(look, bundle, node, pen);
}

const partTransform = newTransform();

function drawLook({ parts, pictures, add }: Look, bundle: string, { color }: Node, pen: Pen): void {
  const { quads, transform, opacity } = pen;
  const regions = regionsOf(pictures, bundle, pen);
  for (let at = 0, part = 0; at < parts.length; at += PART, part++) {
    const alpha = parts[at + ALPHA]!;
    if (alpha <= 0) continue;
    const region = regions[parts[at + PICTURE]!];
    if (!region) continue;
    multiplyTransforms(transform, parts, at, partTransform);
    quads.tint(multiply(color, parts[at + TINT]!), opacity * alpha, add[part]);
    quads.picture(partTransform, region);
  }
}

const ROUND = Array.from({ length: 8 }, (_, i) => [Math.cos((i * Math.PI) / 4), Math.sin((i * Math.PI) / 4)] as const);

/** Up to this width, four directions look like eight. */
const NARROW = 4;

/** Draws the body in one colour, shifted in several directions: what shows behind the figure is its rim. */
function drawRim({ parts, pictures, solid }: Look, bundle: string, { color, width }: Rim, pen: Pen): void {
  const { quads, transform, opacity, grey } = pen;
  const step = width > NARROW ? 1 : 2;
  const regions = regionsOf(pictures, bundle, pen);
  // The copies overlap, so the rim of a half-transparent figure would otherwise be too strong.
  const strength = opacity ** 2;
  quads.light(color, strength, grey);
  quads.tint(0, strength);
  for (let at = 0, part = 0; at < parts.length; at += PART, part++) {
    const region = regions[parts[at + PICTURE]!];
    if (!region || !solid[part] || parts[at + ALPHA]! <= 0) continue;
    multiplyTransforms(transform, parts, at, partTransform);
    const x = partTransform[4]!;
    const y = partTransform[5]!;
    for (let i = 0; i < ROUND.length; i += step) {
      partTransform[4] = x + width * ROUND[i]![0];
      partTransform[5] = y + width * ROUND[i]![1];
      quads.picture(partTransform, region);
    }
  }
}

const known = new WeakMap<readonly string[], (TextureRegion | undefined)[]>();

/** Cached by the list of pictures, which changes only with the skin or the weapon. */
function regionsOf(names: readonly string[], bundle: string, pen: Pen): (TextureRegion | undefined)[] {
  let regions = known.get(names);
  if (!regions) {
    const pictures = bundlePictures(bundle);
    if (!pictures) return [];
    regions = names.map((name) => {
      const picture = pictures.get(name);
      return picture && pen.sheets.region(picture);
    });
    known.set(names, regions);
  }
  return regions;
}
