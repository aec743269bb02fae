// Draws figures: each part is a picture with its own transform.
import { bundlePictures } from '../bundles';
import { multiply } from '../colors';
import type { Look } from '../figure/FigurePlayer';
import { PART } from '../figure/pose';
import { ALPHA, PICTURE, TINT } from '../figure/tracks';
import type { Node } from '../node';
import type { Afterimage, Figure, FigureTwin, Rim } from '../visuals/Figure';
import type { Pen } from './Pen';
import { newPlace, placeIn } from './Quads';
import type { Cut } from './Texture';

export function drawFigure(figure: Figure | FigureTwin, node: Node, pen: Pen): void {
  const look = figure.player?.look();
  if (!look) return;
  if (figure.rim) drawRim(look, figure.bundle, figure.rim, pen);
  pen.quads.light(figure.glow, figure.glowing * pen.opacity, pen.grey);
  drawLook(look, figure.bundle, node, pen);
}

export function drawAfterimage({ look, bundle }: Afterimage, node: Node, pen: Pen): void {
  if (!look) return;
  pen.quads.light(0, 0, pen.grey);
  drawLook(look, bundle, node, pen);
}

const partPlace = newPlace();

function drawLook({ parts, pictures, add }: Look, bundle: string, { color }: Node, pen: Pen): void {
  const { quads, place, opacity } = pen;
  const cuts = cutsOf(pictures, bundle, pen);
  for (let at = 0, part = 0; at < parts.length; at += PART, part++) {
    const alpha = parts[at + ALPHA]!;
    if (alpha <= 0) continue;
    const cut = cuts[parts[at + PICTURE]!];
    if (!cut) continue;
    placeIn(place, parts, at, partPlace);
    quads.tint(multiply(color, parts[at + TINT]!), opacity * alpha, add[part]);
    quads.picture(partPlace, cut);
  }
}

const ROUND = Array.from({ length: 8 }, (_, i) => [Math.cos((i * Math.PI) / 4), Math.sin((i * Math.PI) / 4)] as const);

/** Draws the body in one colour, shifted in eight directions: what shows behind the figure is its rim. */
function drawRim({ parts, pictures, solid }: Look, bundle: string, { color, width }: Rim, pen: Pen): void {
  const { quads, place, opacity, grey } = pen;
  const cuts = cutsOf(pictures, bundle, pen);
  // The copies overlap, so the rim of a half-transparent figure would otherwise be too strong.
  const strength = opacity ** 2;
  quads.light(color, strength, grey);
  quads.tint(0, strength);
  for (let at = 0, part = 0; at < parts.length; at += PART, part++) {
    const cut = cuts[parts[at + PICTURE]!];
    if (!cut || !solid[part] || parts[at + ALPHA]! <= 0) continue;
    placeIn(place, parts, at, partPlace);
    const x = partPlace[4]!;
    const y = partPlace[5]!;
    for (let i = 0; i < ROUND.length; i++) {
      partPlace[4] = x + width * ROUND[i]![0];
      partPlace[5] = y + width * ROUND[i]![1];
      quads.picture(partPlace, cut);
    }
  }
}

const known = new WeakMap<readonly string[], (Cut | undefined)[]>();

/** Cached by the list of pictures, which changes only with the skin or the weapon. */
function cutsOf(names: readonly string[], bundle: string, pen: Pen): (Cut | undefined)[] {
  let cuts = known.get(names);
  if (!cuts) {
    const pictures = bundlePictures(bundle);
    if (!pictures) return [];
    cuts = names.map((name) => {
      const picture = pictures.get(name);
      return picture && pen.sheets.cut(picture);
    });
    known.set(names, cuts);
  }
  return cuts;
}
