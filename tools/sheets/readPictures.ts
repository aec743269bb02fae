// Reads the pictures of an SVG file: each <svg id="…"> in its root, or the whole file if there is none.
import { optimize, type XastChild, type XastElement } from 'svgo';

export interface Picture {
  name: string;
  file: string;
  width: number;
  height: number;
  /** Origin of the picture, from its lower left corner. */
  ox: number;
  oy: number;
  slice?: [number, number, number, number];
  /** The picture is repeated side by side, so its opposite edges must match. */
  tiled: boolean;
  /** Drawn before the other pictures of the bundle, because the first screens need it. */
  first: boolean;
  svg: XastElement;
  /** Definitions that all pictures of the file share; the same array for each of them. */
  shared: XastElement[];
}

/** Attributes that position a picture in its file. They are dropped, because the sheet positions it anew. */
const positionAttributes = /^(id|x|y|width|height|viewBox|version|class|overflow|preserveAspectRatio|xmlns|data-.*)$/;

const forbiddenElements: Record<string, string> = {
  text: 'would not be in the display font: use a label, or draw the letters as a path',
  style: 'would reach into other pictures: write attributes',
  script: 'never runs in a picture',
};

/** `referenced`: sources of the other files that this one refers to, by the path in its hrefs. */
export function readPictures(
  text: string,
  name: string,
  file: string,
  prefix: string,
  referenced: Readonly<Record<string, string>> = {},
): Picture[] {
  const fail = (message: string): never => {
    throw new Error(`${file}: ${message}`);
  };
  const root = clean(parse(text, file) ?? fail('is empty'));
  if (root.name !== 'svg') fail('is no SVG');

  for (const { name } of walk([root])) if (forbiddenElements[name]) fail(`<${name}> ${forbiddenElements[name]}`);

  const nested = elements(root).filter((child) => child.name === 'svg');
  const shared = nested.length ? elements(root).filter((child) => child.name === 'defs') : [];
  for (const [i, [path, text]] of Object.entries(referenced).entries()) {
    shared.push(copyDrawings(root, path, clean(parse(text, path) ?? fail(`${path} is empty`)), `other${i}-`, fail));
  }
  const sharedIds = idsIn(shared);
  const look = styleOf(root);

  const picture = (svg: XastElement, name: string, prefix: string): Picture => {
    const box = viewBox(svg) ?? fail(`${name} needs a viewBox`);
    const [left, top, width, height] = box;
    const pivoted = left < 0 || top < 0;
    const own = idsIn([svg]);
    const missing = rename([svg], (id) =>
      own.has(id) ? prefix + id : sharedIds.has(id) ? `${sharedPrefix}${id}` : undefined,
    );
    if (missing) fail(`${name} refers to ${missing}, which is neither in it nor in the root's <defs>`);
    const slice = svg.attributes['data-slice']
      ?.trim()
      .split(/[\s,]+/)
      .map(Number);
    if (slice && (slice.length !== 4 || slice.some(Number.isNaN))) fail(`${name}: data-slice takes four numbers`);
    const tiled = svg.attributes['data-tile'] !== undefined;
    const first = [root, svg].some(({ attributes }) => attributes['data-first'] !== undefined);
    const attributes = { ...look, viewBox: box.join(' '), ...styleOf(svg) };
    return {
      name,
      file,
      width,
      height,
      ox: round(pivoted ? -left : width / 2),
      oy: round(pivoted ? height + top : height / 2),
      ...(slice && { slice: slice as Picture['slice'] }),
      tiled,
      first,
      svg: { ...svg, attributes },
      shared,
    };
  };

  const sharedPrefix = `${prefix}-`;
  const missing = rename(shared, (id) => (sharedIds.has(id) ? sharedPrefix + id : undefined));
  if (missing) fail(`the root's <defs> refer to ${missing}, which is not in them`);
  if (!nested.length) return [picture(root, name, sharedPrefix)];
  return nested.map((svg, i) => {
    const id = svg.attributes.id ?? fail('a nested <svg> needs an id: the name of its picture');
    return picture(svg, `${name}/${id}`, `${prefix}p${i}-`);
  });
}

/**
 * Copies drawings of another file, which this one shows with <use href="../hero.svg#hand"/>, to shared definitions. The
 * <use> can only set attributes that the drawing doesn't set, such as a colour.
 */
function copyDrawings(
  root: XastElement,
  path: string,
  other: XastElement,
  prefix: string,
  fail: (message: string) => never,
): XastElement {
  const wanted = new Set<string>();
  for (const { attributes } of walk([root])) {
    if (!attributes.href?.startsWith(`${path}#`)) continue;
    const id = attributes.href.slice(path.length + 1);
    wanted.add(id);
    attributes.href = `#${prefix}${id}`;
  }
  const drawings = elements(other).filter(({ name, attributes }) => name === 'svg' && wanted.delete(attributes.id!));
  for (const id of wanted) fail(`${path} has no picture ${id}`);
  for (const { attributes } of walk(drawings)) {
    if (attributes.href?.includes('.svg#')) fail(`${path} borrows ${attributes.href} itself: show that one instead`);
  }
  const look = styleOf(other);
  const parts = drawings.map((svg) => {
    return { ...svg, name: 'g', attributes: { ...look, ...styleOf(svg), id: svg.attributes.id! } };
  });
  const defs = elements(other).filter(({ name }) => name === 'defs');
  const shared = { ...other, name: 'defs', attributes: {}, children: [...defs.flatMap(elements), ...parts] };
  rename([shared], (id) => prefix + id);
  return shared;
}

function styleOf({ attributes }: XastElement): Record<string, string> {
  return Object.fromEntries(Object.entries(attributes).filter(([key]) => !positionAttributes.test(key)));
}

function parse(text: string, file: string): XastElement | undefined {
  let root: XastElement | undefined;
  try {
    const read = (tree: { children: XastChild[] }) => {
      root = tree.children.find((child) => child.type === 'element');
    };
    optimize(text, { path: file, plugins: [{ name: 'read', fn: read }] });
  } catch (error) {
    throw new Error(String((error as Error).message).split('\n')[0]);
  }
  return root;
}

/** Removes editor metadata, whose namespaces the sheet doesn't declare. */
function clean(element: XastElement): XastElement {
  const attributes: Record<string, string> = {};
  for (const [key, value] of Object.entries(element.attributes)) {
    if (key === 'xlink:href') attributes.href ??= value;
    else if (!key.includes(':')) attributes[key] = value;
  }
  const children = element.children.flatMap((child): XastChild[] => {
    if (child.type !== 'element') return child.type === 'comment' ? [] : [child];
    return child.name.includes(':') || /^(metadata|title|desc)$/.test(child.name) ? [] : [clean(child)];
  });
  return { ...element, attributes, children };
}

function elements(parent: XastElement): XastElement[] {
  return parent.children.filter((child) => child.type === 'element');
}

function* walk(trees: XastElement[]): Generator<XastElement> {
  for (const tree of trees) {
    yield tree;
    yield* walk(elements(tree));
  }
}

function idsIn(trees: XastElement[]): Set<string> {
  return new Set([...walk(trees)].flatMap(({ attributes }) => attributes.id ?? []));
}

/** Renames ids and the references to them. Returns the first reference without a target. */
function rename(trees: XastElement[], newName: (id: string) => string | undefined): string | undefined {
  let missing: string | undefined;
  const renamed = (id: string) => {
    const name = newName(id);
    if (!name) missing ??= `#${id}`;
    return name ?? id;
  };
  for (const { attributes } of walk(trees)) {
    for (const [key, value] of Object.entries(attributes)) {
      if (key === 'id') attributes.id = renamed(value);
      else if (key === 'href' && value.startsWith('#')) attributes.href = `#${renamed(value.slice(1))}`;
      else if (value.includes('url(')) {
        attributes[key] = value.replace(/url\(\s*['"]?#([^'")]+)['"]?\s*\)/g, (_, id) => `url(#${renamed(id)})`);
      }
    }
  }
  return missing;
}

function viewBox({ attributes }: XastElement): [number, number, number, number] | undefined {
  const size = `0 0 ${Number.parseFloat(attributes.width ?? '')} ${Number.parseFloat(attributes.height ?? '')}`;
  const box = (attributes.viewBox ?? size)
    .trim()
    .split(/[\s,]+/)
    .map(Number);
  if (box.length !== 4 || box.some(Number.isNaN) || !(box[2]! > 0) || !(box[3]! > 0)) return undefined;
  return box as [number, number, number, number];
}

function round(n: number): number {
  return Math.round(n * 100) / 100;
}
