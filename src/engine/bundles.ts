// Assets by bundle and path. A bundle is one chunk, loaded on request. Results always come in a later frame.
import { answerLater } from './answers';
import type { Clip } from './clip';
import type { FigureData } from './figure/FigureData';
import { host } from './host/host';
import { log } from './log';
import type { Node } from './node';
import { type Picture, type PictureGroup, type PictureIndex, type PictureSheet, toPictures } from './pictures';
import type { Sound } from './sound/sound';

export type Prefab = () => Node;
export type SceneMaker = () => Node[];

export function prefab<P extends Prefab>(make: P): P {
  return make;
}

export interface Kinds {
  prefab: Prefab;
  picture: Picture;
  /** Large pictures of one room, by name. */
  layers: ReadonlyMap<string, Picture>;
  figure: FigureData;
  clip: Clip;
  sound: Sound;
  scene: SceneMaker;
}

export type AssetKind = keyof Kinds;

/** Milliseconds until a failed bundle is loaded again. */
const TRY_AGAIN_AFTER = 1000;

/** Asset kind by folder; other folders hold prefabs. */
const FOLDERS = { prefabs: 'prefab', figures: 'figure', clips: 'clip', sounds: 'sound', scenes: 'scene' } as const;

export interface BundleContent {
  /** `import.meta.glob('./{prefabs,figures,clips,sounds,scenes}/**\/*.ts', { eager: true, import: 'default' })` */
  modules: Record<string, unknown>;
  /** Assets loaded on first use, each in a chunk of its own: the same without `eager`. */
  later?: Record<string, () => Promise<unknown>>;
  pictures?: PictureIndex;
}

interface Bundle {
  index: PictureIndex | undefined;
  assets: Map<string, unknown>;
  /** Loaders of the assets that are not loaded yet; same keys as `assets`. */
  later: Map<string, () => Promise<unknown>>;
  pictures: Map<string, Picture>;
  layers: Record<string, PictureGroup>;
  layerPictures: Map<string, Map<string, Picture>>;
}

const sources = new Map<string, () => Promise<{ default: BundleContent }>>();
// Kept across restarts, because content doesn't change.
const contents = new Map<string, Promise<Bundle>>();
const loaded = new Map<string, Bundle>();

export function registerBundle(name: string, source: () => Promise<{ default: BundleContent }>): void {
  sources.set(name, source);
  contents.delete(name);
  loaded.delete(name);
}

export function isBundleReady(name: string): boolean {
  return loaded.has(name);
}

function keyOf(file: string): string {
  const path = file.replace(/^\.\/(home\/)?/, '').replace(/\.ts$/, '');
  return `${FOLDERS[path.split('/')[0] as keyof typeof FOLDERS] ?? 'prefab'}:${path}`;
}

async function fetchBundle(name: string): Promise<Bundle> {
  const source = sources.get(name);
  if (!source) throw new Error(`There is no bundle ${name}`);
  const { modules, later = {}, pictures: index } = (await source()).default;
  const bundle: Bundle = {
    index,
    assets: new Map(Object.entries(modules).map(([file, asset]) => [keyOf(file), asset])),
    later: new Map(Object.entries(later).map(([file, fetch]) => [keyOf(file), fetch])),
    pictures: new Map(),
    layers: {},
    layerPictures: new Map(),
  };
  if (index) {
    bundle.pictures = toPictures(index);
    bundle.layers = index.layers;
    await host().prepare({ ...index, sheets: firstOf(index) }, false);
  }
  return bundle;
}

/** The sheets marked as `first`, or all if none is. */
function firstOf({ sheets }: PictureIndex): PictureSheet[] {
  const first = sheets.filter((sheet) => sheet.first);
  return first.length ? first : sheets;
}

/** Cached, unless it failed: then the next call tries again. */
function contentOf(name: string): Promise<Bundle> {
  let content = contents.get(name);
  if (!content) {
    content = fetchBundle(name);
    contents.set(name, content);
    content.then(
      (bundle) => loaded.set(name, bundle),
      () => contents.delete(name),
    );
  }
  return content;
}

/** Loads a bundle and, as far as memory allows, draws its sheets ahead of time. */
export async function prepareBundle(name: string): Promise<void> {
  const { index } = await contentOf(name);
  if (index) await host().prepare(index, false);
}

/** Draws all sheets of a loaded bundle whose pictures are about to be shown; unseen sheets of others make room. */
export function drawBundle(name: string): void {
  const index = loaded.get(name)?.index;
  if (!index) return;
  host()
    .prepare(index, true)
    .catch((error: Error) => log.warn(`Not all pictures of ${name} came:`, error.message));
}

/** Loads a bundle with its `first` sheets only; `prepareBundle` draws the others. */
export async function beginBundle(name: string): Promise<void> {
  await contentOf(name);
}

export function loadBundle(
  name: string,
  done: (error?: Error) => void,
  owner: object = contents,
  ready: (name: string) => Promise<void> = prepareBundle,
): void {
  answerLater(owner, ready(name), (error) => {
    if (error) log.error(`Bundle ${name} did not load:`, error.message);
    done(error);
  });
}

/** Loads bundles one after the other, and retries each until it is loaded. */
export function loadBundles(
  [next, ...rest]: readonly string[],
  done: () => void,
  owner?: object,
  ready?: (name: string) => Promise<void>,
): void {
  if (!next) {
    done();
    return;
  }
  const came = (error?: Error) => {
    if (error) host().after(TRY_AGAIN_AFTER, () => loadBundles([next, ...rest], done, owner, ready));
    else loadBundles(rest, done, owner, ready);
  };
  loadBundle(next, came, owner, ready);
}

/** Calls `done` in a later frame, in request order, unless the owner has been destroyed or returned to its pool. */
export function load<K extends AssetKind>(
  owner: object,
  bundleName: string,
  path: string,
  kind: K,
  done: (error: Error | undefined, asset?: Kinds[K]) => void,
): void {
  answerLater(owner, find(bundleName, path, kind), (error, asset) => {
    if (error) log.error(`No ${kind} ${path} in bundle ${bundleName}:`, error.message);
    done(error, asset);
  });
}

async function find<K extends AssetKind>(bundleName: string, path: string, kind: K): Promise<Kinds[K]> {
  const bundle = loaded.get(bundleName);
  if (!bundle) throw new Error('the bundle is not loaded');
  if (kind === 'layers') return (await layersOf(bundle, path)) as unknown as Kinds[K];
  const key = `${kind}:${path}`;
  if (bundle.later.has(key)) await fetchLater(bundle, key);
  const asset = kind === 'picture' ? bundle.pictures.get(path) : bundle.assets.get(key);
  if (!asset) throw new Error('there is none of that name');
  return asset as Kinds[K];
}

/** A failed asset stays in `later`, so that the next request tries again. */
async function fetchLater(bundle: Bundle, key: string): Promise<void> {
  const asset = await bundle.later.get(key)!();
  bundle.assets.set(key, asset);
  bundle.later.delete(key);
}

/** Loads the rest of a bundle in the background, because an update of the server may delete its files. */
export function loadLater(name: string, done: () => void = () => {}): void {
  answerLater(contents, fetchRest(name), done);
}

async function fetchRest(name: string): Promise<void> {
  const bundle = await contentOf(name);
  const parts = [...bundle.later.keys()].map((key) => fetchLater(bundle, key));
  const layers = Object.values(bundle.layers).map((group) => host().fetch(group));
  await Promise.allSettled([...parts, ...layers]);
}

async function layersOf(bundle: Bundle, room: string): Promise<Map<string, Picture>> {
  const group = bundle.layers[room];
  if (!group) throw new Error('there is no such room');
  // On every call, because the room's sheets may have been evicted. Failed sheets are loaded again while in sight.
  await host()
    .prepare(group, true)
    .catch((error: Error) => log.warn(`Not all pictures of ${room} came:`, error.message));
  let pictures = bundle.layerPictures.get(room);
  if (!pictures) {
    pictures = toPictures(group);
    bundle.layerPictures.set(room, pictures);
  }
  return pictures;
}

/** Immediate lookup for prefabs, in their own bundle or in `start`. */
export function picture(bundle: string, name: string): Picture | undefined {
  const found = loaded.get(bundle)?.pictures.get(name);
  if (!found) log.error(`No picture ${name} in bundle ${bundle}`);
  return found;
}

/** Pictures of a loaded bundle by name, without room layers. */
export function bundlePictures(bundle: string): ReadonlyMap<string, Picture> | undefined {
  return loaded.get(bundle)?.pictures;
}

export function getAsset<K extends Exclude<AssetKind, 'picture' | 'layers'>>(
  bundle: string,
  path: string,
  kind: K,
): Kinds[K] | undefined {
  return loaded.get(bundle)?.assets.get(`${kind}:${path}`) as Kinds[K] | undefined;
}

export function allAssets<K extends AssetKind>(kind: K): { bundle: string; path: string; asset: Kinds[K] }[] {
  const found: { bundle: string; path: string; asset: Kinds[K] }[] = [];
  for (const [bundle, { assets, pictures }] of loaded) {
    if (kind === 'picture')
      for (const [path, asset] of pictures) found.push({ bundle, path, asset: asset as Kinds[K] });
    for (const [key, asset] of assets) {
      if (key.startsWith(`${kind}:`))
        found.push({ bundle, path: key.slice(kind.length + 1), asset: asset as Kinds[K] });
    }
  }
  return found;
}

export function findScene(name: string): SceneMaker | undefined {
  for (const { assets } of loaded.values()) {
    const scene = assets.get(`scene:scenes/${name}`);
    if (scene) return scene as SceneMaker;
  }
  return undefined;
}
