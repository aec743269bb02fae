// Content by bundle and path. A bundle is one chunk that is loaded when asked for; afterwards its parts are at hand,
// but they still answer in a later frame, so that code finds the same order everywhere.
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

/** What each kind of content is once loaded. */
export interface Kinds {
  prefab: Prefab;
  picture: Picture;
  /** The large pictures of one room, by name. */
  layers: ReadonlyMap<string, Picture>;
  figure: FigureData;
  clip: Clip;
  sound: Sound;
  scene: SceneMaker;
}

export type AssetKind = keyof Kinds;

/** Milliseconds until a bundle that did not come is asked for again. */
const TRY_AGAIN_AFTER = 1000;

/** Which folder of a bundle holds which kind; those of other names hold prefabs. */
const FOLDERS = { prefabs: 'prefab', figures: 'figure', clips: 'clip', sounds: 'sound', scenes: 'scene' } as const;

export interface BundleContent {
  /** `import.meta.glob('./{prefabs,figures,clips,sounds,scenes}/**\/*.ts', { eager: true, import: 'default' })` */
  modules: Record<string, unknown>;
  /** What nobody needs at once, each in a chunk of its own: the same without `eager`. */
  later?: Record<string, () => Promise<unknown>>;
  pictures?: PictureIndex;
}

interface Bundle {
  index: PictureIndex | undefined;
  assets: Map<string, unknown>;
  /** Those that have not come yet, by the same keys. */
  later: Map<string, () => Promise<unknown>>;
  pictures: Map<string, Picture>;
  layers: Record<string, PictureGroup>;
  layerPictures: Map<string, Map<string, Picture>>;
}

const sources = new Map<string, () => Promise<{ default: BundleContent }>>();
// Content does not change from run to run, so what was loaded stays.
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

/** All of them, unless some are marked. */
function firstOf({ sheets }: PictureIndex): PictureSheet[] {
  const first = sheets.filter((sheet) => sheet.first);
  return first.length ? first : sheets;
}

/** A bundle that failed may be tried again. */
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

/** Ahead of time: whoever shows it later has little to wait for. */
export async function prepareBundle(name: string): Promise<void> {
  const { index } = await contentOf(name);
  if (index) await host().prepare(index, false);
}

/** For whoever is about to show any picture of a loaded bundle: those out of sight make room. */
export function drawBundle(name: string): void {
  const index = loaded.get(name)?.index;
  if (!index) return;
  host()
    .prepare(index, true)
    .catch((error: Error) => log.warn(`Not all pictures of ${name} came:`, error.message));
}

/** Only what it shows first: the rest of its pictures is drawn when the bundle is prepared. */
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

/** One after the other, as often as it takes. */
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

/**
 * Answers in a later frame, in the order of asking. It stays silent when its owner has ended or gone back to a pool
 * by then.
 */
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

/** One that does not come is asked for again by whoever needs it. */
async function fetchLater(bundle: Bundle, key: string): Promise<void> {
  const asset = await bundle.later.get(key)!();
  bundle.assets.set(key, asset);
  bundle.later.delete(key);
}

/** Brings what a bundle has left for later, in the background: an update of the server may take it away. */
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
  // Each time anew: the memory of a room that was left long ago may have gone to others. A sheet that does not come now is
  // asked for again while somebody shows it.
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

/** For prefabs, which are built at once from what their own bundle (or `start`) holds. */
export function picture(bundle: string, name: string): Picture | undefined {
  const found = loaded.get(bundle)?.pictures.get(name);
  if (!found) log.error(`No picture ${name} in bundle ${bundle}`);
  return found;
}

/** All single pictures of a loaded bundle, by name. */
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

/** Everything of a kind in the bundles loaded so far, for the gallery and for tests. */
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
