// The parts of a figure, each a picture at its own place.
import { bundlePictures } from '../bundles';
import { multiply } from '../colors';
import type { Look } from '../figure/FigurePlayer';
import { PART } from '../figure/pose';
import { ALPHA, PICTURE, TINT } from '../figure/tracks';
import type { Node } from '../node';
import type { Afterimage, Figure, FigureTwin } from '../visuals/Figure';
import type { Pen } from './Pen';
import { newPlace, placeIn } from './Quads';
import type { Cut } from './Texture';

export function drawFigure(figure: Figure | FigureTwin, node: Node, pen: Pen): void {
  const look = figure.player?.look();
  if (!look) return;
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

const known = new WeakMap<readonly string[], (Cut | undefined)[]>();

/** A figure keeps its list of pictures until its skin or weapon changes. */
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
