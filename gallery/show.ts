// Shows one entry on the stage and lists its variants.
import { audio } from '../src/engine/audio';
import { getAsset } from '../src/engine/bundles';
import type { Clip } from '../src/engine/clip';
import { director } from '../src/engine/director';
import type { FigureData } from '../src/engine/figure/FigureData';
import { Node } from '../src/engine/node';
import { DESIGN_WIDTH, screen, screenBox } from '../src/engine/screen';
import { Figure } from '../src/engine/visuals/Figure';
import { Label } from '../src/engine/visuals/Label';
import { Fill } from '../src/engine/visuals/Shape';
import { ClipPlayer } from '../src/engine/widgets/ClipPlayer';
import { UiMgr } from '../src/ui/UiMgr';
import { UiPanel } from '../src/ui/UiPanel';
import { addressOf, allEntries, type Entry, findEntry, labelOf } from './entries';
import { overviews, STRONGEST_AT, showFrames } from './overviews';
import { sizeOf, spreadOf } from './sizeOf';
import { world } from './world';

/**
 * Samples by path in the bundle: parameters of a panel, or a setup function for the node of any other prefab. Further
 * states have a suffix: 'prefabs/WishPanel?empty'.
 */
type Samples = Record<string, Sample>;
/**
 * For a panel, a function returns the parameters; for other prefabs it receives the finished node.
 * showPrefab decides which by looking for a UiPanel.
 */
type Sample = object | (() => object) | ((node: Node) => void);

/**
 * Loaded eagerly, so that samples can be looked up without waiting. The keys are the file paths as
 * matched, which samplesOf rebuilds from the bundle's name.
 */
const samples = import.meta.glob<Samples>('./samples/*.ts', { eager: true, import: 'default' });

/**
 * What the stage gets back. The addresses are search strings that can be passed to show again, and
 * `pose` lets the game run for bestAt seconds before it stops.
 */
export interface Shown {
  entry: Entry;
  /** Variants, such as motions, skins and clips, with their addresses. */
  parts: { label: string; address: string }[];
  /** Best moment for a screenshot, in seconds. */
  bestAt: number;
}

const BACKDROP = 0xbde0c8;
const INK = 0x3a2a35;
/** Maximum size as a share of the screen, and maximum enlargement. */
const ROOM = 0.75;
const LARGEST = 2.5;
/** Seconds until a panel is fully open. */
const SETTLED = 0.7;

const samplesOf = (bundle: string): Samples => samples[`./samples/${bundle}.ts`] ?? {};

/**
 * Each entry is followed by one more for each of its further states. The key
 * 'prefabs/WishPanel?empty' adds a copy of the entry with the sample 'empty'.
 */
export function shownEntries(): Entry[] {
  return allEntries().flatMap((entry) => {
    const states = Object.keys(samplesOf(entry.bundle)).filter((name) => name.startsWith(`${entry.path}?`));
    return [entry, ...states.map((name) => ({ ...entry, sample: name.slice(entry.path.length + 1) }))];
  });
}

/**
 * Looks up the entry before it clears anything, so an unknown address returns undefined and leaves
 * the stage as it was.
 */
export function show(search: string): Shown | undefined {
  const address = new URLSearchParams(search);
  const found = findEntry(address);
  if (!found) return undefined;
  const sample = address.get('sample');
  // A copy, so that the entry found is not changed by the sample.
  const entry = sample ? { ...found, sample } : found;
  // Must come before anything is attached, because it destroys all nodes on the root except the
  // managers. It also resets the player's data, which samples may then change.
  world.clear();
  audio.stopAll();
  const backdrop = screenBox('backdrop');
  // Below the default order, so it stays behind everything that is attached later.
  backdrop.zIndex = -1;
  backdrop.color = BACKDROP;
  backdrop.add(Fill);
  director.root.attach(backdrop);
  const { bundle, path } = entry;
  if (entry.kind === 'sheet') {
    overviews[path]!();
    return { entry, parts: [], bestAt: STRONGEST_AT };
  }
  if (entry.kind === 'figure') return showFigure(entry, getAsset(bundle, path, 'figure')!, address);
  if (entry.kind === 'clip') return showClip(entry, getAsset(bundle, path, 'clip')!);
  if (entry.kind === 'sound') return playSound(entry);
  return showPrefab(entry, address.get('play') ?? undefined);
}

// Figures

function showFigure(entry: Entry, data: FigureData, address: URLSearchParams): Shown {
  const motions = Object.keys(data.motions);
  const motion = address.get('motion');
  const skin = address.get('skin') ?? '';
  const skins = Object.keys(data.skins);
  // A missing parameter becomes 0 and a word becomes NaN. Neither is greater than 1, so both lead
  // to the normal view.
  const frames = Number(address.get('frames'));
  if (frames > 1) {
    const words = motion?.split(',') ?? [''];
    // Words separated by commas match any part of a name, so 'hit' also finds 'prison_hit'.
    const shown = motions.filter((name) => words.some((word) => name.includes(word)));
    // A full name takes precedence over the search: if there is a motion 'hit', only that one is
    // shown.
    showFrames(data, motions.includes(motion ?? '') ? [motion!] : shown, frames);
    return { entry, parts: [], bestAt: 0 };
  }
  // A figure with a single motion is shown in all its skins instead.
  const wanted =
    motion && motions.includes(motion)
      ? [{ name: motion, skin }]
      : motions.length === 1 && !skin && skins.length > 0
        ? skins.map((name) => ({ name: motions[0]!, skin: name }))
        : motions.map((name) => ({ name, skin }));
  // Chooses columns so that the cells come out roughly square. 8 figures on a screen of 1280 by
  // 640 give 4 columns and 2 rows, with cells of 320 by 320.
  const columns = Math.ceil(Math.sqrt((wanted.length * screen.width) / screen.height));
  const rows = Math.ceil(wanted.length / columns);
  const cell = { width: screen.width / columns, height: screen.height / rows };
  const box = sizeOf(data);
  const scale = Math.min((cell.width * 0.6) / box.width, (cell.height * 0.6) / box.height, 3);
  // The skin here is the one of this cell and hides the one from the address.
  wanted.forEach(({ name, skin }, i) => {
    const x = ((i % columns) + 0.5) * cell.width;
    const y = screen.height - (Math.floor(i / columns) + 0.5) * cell.height;
    // A figure's origin need not be its middle, so the scaled distance between them is taken off
    // to centre it in the cell.
    const node = director.root.attach(new Node(name, { x: x - box.x * scale, y: y - box.y * scale }));
    node.scale = scale;
    const figure = node.add(Figure, { data, bundle: entry.bundle });
    figure.player!.skin(skin);
    figure.player!.attach('weapon1', getAsset('character', 'figures/weapons', 'figure'), 'weapon1');
    figure.play(name, { times: 0, fade: 0 });
    write(motions.length === 1 ? skin || name : name, x, y - cell.height * 0.46, cell.width * 0.95);
  });
  // Keeps the chosen skin in the links to motions. The links to skins below keep the chosen motion
  // in turn.
  const whole = `${addressOf(entry)}${skin && `&skin=${skin}`}`;
  const parts = [
    { label: 'all motions', address: whole },
    ...motions.map((label) => ({ label, address: `${whole}&motion=${label}` })),
    ...skins.map((label) => ({
      label: `skin ${label}`,
      address: `${addressOf(entry)}&skin=${label}${motion ? `&motion=${motion}` : ''}`,
    })),
  ];
  // The shortest motion decides, so that none is over yet: 0.4 seconds give 0.18, while 1 second
  // is capped at 0.3. Without motions the minimum is Infinity and 0.3 remains.
  const length = Math.min(...wanted.map(({ name }) => data.motions[name]!.length));
  return { entry, parts, bestAt: Math.min(0.3, length * 0.45) };
}

/**
 * Writes at a place on the screen, directly on the root, so the next world.clear() removes it.
 */
function write(text: string, x: number, y: number, width: number): void {
  const node = director.root.attach(new Node('name', { x, y, width, height: 24 }));
  node.color = INK;
  node.add(Label, { fit: 'shrink', size: 22, text });
}

// Prefabs

function showPrefab(entry: Entry, clip?: string): Shown {
  const { bundle, path } = entry;
  const sample = samplesOf(bundle)[entry.sample ? `${path}?${entry.sample}` : path];
  const node = getAsset(bundle, path, 'prefab')!();
  if (node.get(UiPanel)) {
    // A function runs only now, after show has reset the player's data, so what it sets up there
    // is kept.
    openPanel(entry, node, typeof sample === 'function' ? ((sample as () => object)() ?? {}) : (sample ?? {}));
    return { entry, parts: clipsOf(entry, node), bestAt: SETTLED };
  }
  director.root.attach(node);
  // Read before the sample runs, as that may move the node. Prefabs with a position of their own,
  // and those of a room, stay where they are.
  const isFree = node.x === 0 && node.y === 0 && !path.includes('/room/');
  // Some parts of the HUD hide themselves until the game needs them.
  node.active = true;
  if (typeof sample === 'function') sample(node);
  // A sample may have destroyed its node. Measuring comes after it because it may also change what
  // is visible.
  if (isFree && node.valid) place(node);
  // With a clip asked for, it must be the player that has this clip; otherwise the first one with
  // any clips will do.
  const player = node.getAllBelow(ClipPlayer).find((one) => (clip ? clip in one.clips : Object.keys(one.clips)[0]));
  if (player && (clip || !player.playing)) player.play(clip);
  const shown = player?.clips[player.current];
  // A clip that ends is caught at 35% of its length, 0.35 seconds for one of 1 second. One with 0
  // plays or no length gets the same moment as a panel.
  const isPassing = shown && shown.length > 0 && shown.plays !== 0;
  return { entry, parts: clipsOf(entry, node), bestAt: isPassing ? shown.length * 0.35 : SETTLED };
}

/** Opens a panel as the game does: with `UiMgr`, or directly if it belongs to the first screens. */
function openPanel({ bundle, path }: Entry, node: Node, params: object): void {
  if (bundle === 'ui') {
    // UiMgr is given only the name, 'WishPanel' for 'prefabs/WishPanel'. The node built to look
    // for a UiPanel is not handed on, so it is removed first.
    node.destroy();
    UiMgr.openPanel(path.replace('prefabs/', ''), { ...params });
    return;
  }
  director.root.attach(node);
  // The parameters are copied because the sample object is loaded once and used again for each
  // showing.
  if (bundle !== 'yinsi') node.need(UiPanel).open({ ...params });
}

/** Centres the node. Enlarges small things, and shrinks those that are larger than the screen. */
function place(node: Node): void {
  const { x, y, width, height } = spreadOf(node);
  // Full-screen effects place themselves.
  if (width >= DESIGN_WIDTH && height >= DESIGN_WIDTH) return;
  // The tighter direction decides. On a screen of 720 by 1280, 100 by 50 would fit at 5.4 and is
  // held at 2.5, while 1000 by 500 shrinks to 0.54.
  const fit = Math.min((screen.width * ROOM) / width, (screen.height * ROOM) / height);
  node.scale = Math.min(fit, LARGEST);
  // Needs the new scale, so it must follow the line that sets it.
  node.x = screen.width / 2 - x * node.scaleX;
  node.y = screen.height / 2 - y * node.scaleY;
}

function clipsOf(entry: Entry, node: Node): Shown['parts'] {
  // Several players below a node can have clips of the same name; the set lists each name once.
  const names = new Set(node.getAllBelow(ClipPlayer).flatMap(({ clips }) => Object.keys(clips)));
  return [...names].map((label) => ({ label, address: `${addressOf(entry)}&play=${label}` }));
}

// Clips and sounds

/** Plays a clip on the prefab that it was made for, because clips address nodes by name. */
function showClip(entry: Entry, clip: Clip): Shown {
  for (const owner of allEntries().filter(({ kind }) => kind === 'prefab')) {
    const node = getAsset(owner.bundle, owner.path, 'prefab')!();
    const names = node
      .getAllBelow(ClipPlayer)
      .flatMap(({ clips }) => Object.keys(clips).filter((name) => clips[name] === clip));
    node.destroy();
    // The owner is built anew and shown, but the result keeps the entry of the clip. The links in
    // its parts lead to the owner.
    if (names[0]) return { ...showPrefab(owner, names[0]), entry };
  }
  write(`No prefab plays ${labelOf(entry)}`, screen.width / 2, screen.height / 2, screen.width * 0.9);
  return { entry, parts: [], bestAt: 0 };
}

function playSound(entry: Entry): Shown {
  // Nothing moves here, so a moment of 0 is enough: `pose` then advances no frame at all.
  const sound = getAsset(entry.bundle, entry.path, 'sound')!;
  audio.play(sound);
  write(`${labelOf(entry)}, ${sound.length.toFixed(1)} s`, screen.width / 2, screen.height / 2, screen.width * 0.9);
  return { entry, parts: [], bestAt: 0 };
}
