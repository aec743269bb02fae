// Turns the pictures of a bundle into a few sheets and an index of places. What was built once is kept in the
// cache folder, under the hash of all that went into it.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { basename, join, relative } from 'node:path';
import type { PictureEntry, PictureIndex, PictureSet } from '../../src/engine/pictureIndex.ts';
import { composeSheet } from './composeSheet.ts';
import { type Place, pack } from './pack.ts';
import { type Picture, readPictures } from './readPictures.ts';

interface Source {
  name: string;
  file: string;
  text: string;
}

/** The index of `src/content/<bundle>`; its urls are the paths of the sheets' files. */
export function buildPictures(folder: string, cache: string, short: boolean): PictureIndex {
  const art = sources(join(folder, 'art'));
  const layers = sources(join(folder, 'layers'));
  const tools = readdirSync(import.meta.dirname).map((file) => readFileSync(join(import.meta.dirname, file), 'utf8'));
  const hash = createHash('sha1')
    .update(JSON.stringify([short, art, layers, tools]))
    .digest('hex');
  const target = join(cache, hash.slice(0, 12));
  const indexFile = join(target, 'index.json');
  if (existsSync(indexFile)) return JSON.parse(readFileSync(indexFile, 'utf8'));

  mkdirSync(target, { recursive: true });
  const index: PictureIndex = { ...buildSet(art, join(target, basename(folder)), short), layers: {} };
  const rooms = new Set(layers.map(({ name }) => name.split('/')[0]!));
  for (const room of rooms) {
    const inRoom = layers.filter(({ name }) => name.startsWith(`${room}/`));
    const named = inRoom.map((layer) => ({ ...layer, name: layer.name.slice(room.length + 1) }));
    index.layers[room] = buildSet(named, join(target, `${basename(folder)}-${room}`), short);
  }
  write(indexFile, JSON.stringify(index));
  return index;
}

function sources(folder: string): Source[] {
  if (!existsSync(folder)) return [];
  const paths = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((path) => path.endsWith('.svg'));
  return paths.sort().map((path) => ({
    name: path.replaceAll('\\', '/').slice(0, -'.svg'.length),
    file: relative(process.cwd(), join(folder, path)),
    text: readFileSync(join(folder, path), 'utf8'),
  }));
}

function buildSet(files: readonly Source[], target: string, short: boolean): PictureSet {
  const pictures = files.flatMap(({ name, file, text }, i) => readPictures(text, name, file, `f${i}`));
  const { sheets, places } = pack(pictures);
  const placed = pictures.map((picture, i) => ({ ...picture, ...places[i]! }));
  const byName = new Map<string, Picture & Place>();
  for (const picture of placed) {
    const twin = byName.get(picture.name);
    if (twin) throw new Error(`${picture.file}: ${twin.file} has a picture ${picture.name} too`);
    byName.set(picture.name, picture);
  }
  return {
    sheets: sheets.map((size, sheet) => {
      const url = `${target}-${sheet}.svg`;
      const onIt = placed.filter((picture) => picture.sheet === sheet);
      write(url, composeSheet(size, onIt, short));
      return { url, ...size };
    }),
    pictures: Object.fromEntries(placed.map((picture) => [picture.name, entry(picture)])),
  };
}

function entry({ sheet, x, y, width, height, ox, oy, slice }: Picture & Place): PictureEntry {
  return { sheet, x, y, w: width, h: height, ox, oy, ...(slice && { slice }) };
}

/** Whole or not at all: tests and a server may build the same bundle at once. */
function write(file: string, text: string): void {
  const draft = `${file}.${process.pid}`;
  writeFileSync(draft, text);
  renameSync(draft, file);
}
