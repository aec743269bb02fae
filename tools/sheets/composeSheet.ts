// Writes the SVG of a sheet: a nested <svg> for each picture.
import { optimize, type PluginConfig, type XastElement } from 'svgo';
import { type Box, margin, type Place } from './pack.ts';
import type { Picture } from './readPictures.ts';

/** Only optimisations that can't change the look, even for parts that inherit colours from a <use>. */
const shorten: PluginConfig[] = [
  'cleanupAttrs',
  'removeEmptyAttrs',
  { name: 'cleanupNumericValues', params: { floatPrecision: 2 } },
  { name: 'convertColors', params: { currentColor: false } },
  { name: 'convertPathData', params: { floatPrecision: 2 } },
  { name: 'convertTransform', params: { floatPrecision: 3 } },
  'cleanupIds',
  'removeUselessDefs',
  'sortAttrs',
];

export function composeSheet(size: Box, pictures: readonly (Picture & Place)[], short: boolean): string {
  // The set compares arrays by identity: pictures that hold the same shared array add its elements
  // once, while equal copies would all stay.
  const shared = [...new Set(pictures.map((picture) => picture.shared))].flat();
  const children = [...shared, ...pictures.flatMap((picture) => (picture.tiled ? tile(picture) : place(picture)))];
  const { width, height } = size;
  const head = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"/>`;
  const fill = (tree: { children: unknown[] }) => {
    // Plugins change the tree in place, so they get a copy and the pictures' own elements stay as
    // they were.
    (tree.children[0] as XastElement).children = structuredClone(children);
  };
  // The fill step must come first: the head is an empty svg, and the later plugins can only
  // shorten what is already in the tree.
  return optimize(head, { plugins: [{ name: 'fill', fn: fill }, ...(short ? shorten : [])] }).data;
}

function place({ svg, x, y, width, height }: Picture & Place): XastElement {
  // Attributes of the picture itself come last and win over the position and size given here.
  return element('svg', { x, y, width, height, ...svg.attributes }, svg.children);
}

/** Repeats a tiled picture beyond its edges, to avoid a seam between tiles. */
function tile(picture: Picture & Place): XastElement {
  const { x, y, width, height, svg } = picture;
  const id = svg.attributes.id ?? `tile-${picture.name.replace(/\W/g, '-')}`;
  const inner = place({ ...picture, x: 0, y: 0 });
  inner.attributes.id = id;
  // Eight copies surround the picture; the centre is skipped because the inner element already
  // fills it.
  const copies = [-1, 0, 1].flatMap((row) =>
    [-1, 0, 1].flatMap((column) =>
      row || column ? element('use', { href: `#${id}`, x: column * width, y: row * height }) : [],
    ),
  );
  const [w, h] = [width + 2 * margin, height + 2 * margin];
  // The box takes up the free margin that packing left around the picture. With a margin of 1, a
  // picture of 100 by 50 at 11, 21 gets a box of 102 by 52 at 10, 20. Its viewBox starts at -1 -1,
  // so the picture stays in place and one unit of the copies shows on each side.
  const box = { x: x - margin, y: y - margin, width: w, height: h, viewBox: `${-margin} ${-margin} ${w} ${h}` };
  return element('svg', box, [inner, ...copies]);
}

function element(
  name: string,
  attributes: Record<string, string | number>,
  children: XastElement['children'] = [],
): XastElement {
  const texts = Object.entries(attributes).map(([key, value]) => [key, String(value)]);
  return { type: 'element', name, attributes: Object.fromEntries(texts), children };
}
