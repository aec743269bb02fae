// The parts of a figure, each a picture at its own place.
import { bundlePictures } from '../bundles';
import type { Look } from '../figure/FigurePlayer';
import { PART } from '../figure/pose';
import { ALPHA, PICTURE, TINT } from '../figure/tracks';
import type { Node } from '../node';
import type { Afterimage, Figure } from '../visuals/Figure';
import type { Pen } from './Pen';
import { newPlace, placeIn } from './Quads';
import type { Cut } from './Texture';

export function drawFigure(figure: Figure, node: Node, pen: Pen): void {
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

function multiply(color: number, tint: number): number {
  if (tint === 0xffffff) return color;
  if (color === 0xffffff) return tint;
  const red = ((color >> 16) * (tint >> 16)) / 255;
  const green = (((color >> 8) & 255) * ((tint >> 8) & 255)) / 255;
  const blue = ((color & 255) * (tint & 255)) / 255;
  return (red << 16) | (green << 8) | blue;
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
