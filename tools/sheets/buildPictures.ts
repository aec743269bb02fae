// Packs the pictures of a bundle into a few SVG sheets with an index. Results are cached by the hash of their sources.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, join, relative } from 'node:path';
import type { PictureEntry, PictureGroup, PictureIndex } from '../../src/engine/pictures.ts';
import { cached, hashOf, sourceOf, writeWhole } from '../cached.ts';
import { composeSheet } from './composeSheet.ts';
import { type Box, type Place, pack, sheetSize } from './pack.ts';
import { type Picture, readPictures } from './readPictures.ts';

/** Area from which a file gets sheets of its own: a fifth of a sheet, in square units. */
const LARGE = sheetSize ** 2 / 5;

interface Source {
  name: string;
  file: string;
  text: string;
  /** Sources of the other files that this one refers to, by the path in its hrefs. */
  referenced: Record<string, string>;
}

/** Returns the index of the bundle in `folder`. Its urls are file paths of the sheets. */
export async function buildPictures(folder: string, cache: string, short: boolean): Promise<PictureIndex> {
  const art = sources(join(folder, 'art'));
  const layers = sources(join(folder, 'layers'));
  // Includes the cache's path, because the stored urls contain it and projects get moved or copied.
  const hash = hashOf(cache, JSON.stringify([short, art, layers]), sourceOf(import.meta.dirname));
  const index = await cached(join(cache, hash, 'index.json'), () => {
    const name = join(cache, hash, basename(folder));
    return JSON.stringify({ ...buildSet(art, name, short), layers: buildLayers(layers, name, short) });
  });
  return JSON.parse(index);
}

/** Packs each subfolder of `layers`, usually a room, separately. */
function buildLayers(layers: readonly Source[], name: string, short: boolean): PictureIndex['layers'] {
  const rooms = new Set(layers.map((layer) => layer.name.split('/')[0]!));
  const sets = [...rooms].map((room) => {
    const files = layers.filter((layer) => layer.name.startsWith(`${room}/`));
    const named = files.map((file) => ({ ...file, name: file.name.slice(room.length + 1) }));
    return [room, buildSet(named, `${name}-${room}`, short)] as const;
  });
  return Object.fromEntries(sets);
}

function sources(folder: string): Source[] {
  if (!existsSync(folder)) return [];
  const paths = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((path) => path.endsWith('.svg'));
  return paths.sort().map((path) => {
    const text = readFileSync(join(folder, path), 'utf8');
    const references = new Set([...text.matchAll(/href="([^"#]+\.svg)#/g)].map((match) => match[1]!));
    return {
      name: path.replaceAll('\\', '/').slice(0, -'.svg'.length),
      file: relative(process.cwd(), join(folder, path)),
      text,
      referenced: Object.fromEntries(
        [...references].map((reference) => [reference, readFileSync(join(folder, dirname(path), reference), 'utf8')]),
      ),
    };
  });
}

function buildSet(files: readonly Source[], target: string, short: boolean): PictureGroup {
  const pictures = files.flatMap(({ name, file, text, referenced }, i) =>
    readPictures(text, name, file, `f${i}`, referenced),
  );
  const first = packed(pictures.filter((picture) => picture.first));
  const rest = packed(
    pictures.filter((picture) => !picture.first),
    first.sheets.length,
  );
  const placed = [...first.placed, ...rest.placed];
  const byName = new Map<string, Picture & Place>();
  for (const picture of placed) {
    const twin = byName.get(picture.name);
    if (twin) throw new Error(`${picture.file}: ${twin.file} has a picture ${picture.name} too`);
    byName.set(picture.name, picture);
  }
  return {
    sheets: [...first.sheets, ...rest.sheets].map((size, sheet) => {
      const isFirst = sheet < first.sheets.length;
      const url = `${target}-${isFirst ? 'first-' : ''}${sheet}.svg`;
      const onIt = placed.filter((picture) => picture.sheet === sheet);
      writeWhole(url, composeSheet(size, onIt, short));
      return { url, ...size, ...(isFirst && { first: true }) };
    }),
    pictures: Object.fromEntries(placed.map((picture) => [picture.name, entry(picture)])),
  };
}

/** File or folder in `art` with the picture. Pictures of the same one are assumed to show together. */
const placeOf = (name: string) => name.split('/')[0]!;

/**
 * Packs pictures into sheets, numbered from `from`. A large file gets sheets of its own, so that a closed panel takes
 * no memory. Files with many pictures, such as icons, are seen most often and come first.
 */
function packed(pictures: readonly Picture[], from = 0): { sheets: Box[]; placed: (Picture & Place)[] } {
  const areas = new Map<string, number>();
  for (const { name, width, height } of pictures) {
    areas.set(placeOf(name), (areas.get(placeOf(name)) ?? 0) + width * height);
  }
  const large = [...areas.keys()].filter((place) => areas.get(place)! > LARGE);
  const groups = [
    pictures.filter(({ name }) => !large.includes(placeOf(name))),
    ...large.map((place) => pictures.filter(({ name }) => placeOf(name) === place)).sort((a, b) => b.length - a.length),
  ];
  const sheets: Box[] = [];
  const placed = groups.flatMap((group) => {
    const { sheets: own, places } = pack(group);
    const first = from + sheets.length;
    sheets.push(...own);
    return group.map((picture, i) => ({ ...picture, ...places[i]!, sheet: first + places[i]!.sheet }));
  });
  return { sheets, placed };
}

function entry({ sheet, x, y, width, height, ox, oy, slice }: Picture & Place): PictureEntry {
  return { sheet, x, y, w: width, h: height, ox, oy, ...(slice && { slice }) };
}
