// Builds animated prefabs from parts: pictures, particles and groups, each with its track in the clip.
import { picture } from '../../../engine/bundles';
import type { ClipTrack } from '../../../engine/clip';
import { Node } from '../../../engine/node';
import { Label } from '../../../engine/visuals/Label';
import { type ParticleSettings, Particles } from '../../../engine/visuals/Particles';
import { Fill } from '../../../engine/visuals/Shape';
import { Sprite } from '../../../engine/visuals/Sprite';
import { LazySprite } from './lazyPictures';

export interface TextLook {
  text: string;
  size: number;
  color: number;
  outline?: readonly [color: number, width: number];
}

export interface Part {
  picture?: string;
  /** Name of a picture that `loadLazyPictures` sets; empty if it is named elsewhere. */
  lazyPicture?: string;
  /** Placeholder for a picture that the game sets. */
  empty?: boolean;
  text?: TextLook;
  fill?: { color: number; width: number; height: number };
  /** Emitted each time the clip begins. */
  sparks?: SparkLook;
  parts?: Parts;
  x?: number;
  y?: number;
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  angle?: number;
  color?: number;
  opacity?: number;
  zIndex?: number;
  active?: boolean;
  track?: ClipTrack;
}

export type Parts = Readonly<Record<string, Part>>;

export interface SparkLook extends Partial<Omit<ParticleSettings, 'pictures' | 'startColor' | 'endColor' | 'add'>> {
  of: readonly string[];
  colors?: readonly [start: number, end: number];
  /** Second of the clip at which they are emitted. */
  at?: number;
}

class Sparks extends Particles {
  override onEnable(): void {
    this.restart();
  }
}

type Tracks = Readonly<Record<string, ClipTrack>>;

/** Cached, because spells and hits build the same parts again and again. */
const tracksOfParts = new WeakMap<Parts, Tracks>();

/** Makes the nodes below `parent` and returns their tracks by path. */
export function build(parent: Node, parts: Parts): Tracks {
  makeNodes(parent, parts);
  let tracks = tracksOfParts.get(parts);
  if (!tracks) {
    tracks = collectTracks(parts);
    tracksOfParts.set(parts, tracks);
  }
  return tracks;
}

function collectTracks(parts: Parts, path = '', tracks: Record<string, ClipTrack> = {}): Tracks {
  for (const [name, { sparks, track, parts: inner }] of Object.entries(parts)) {
    if (sparks) tracks[path + name] = { ...track, active: appearAt(sparks.at) };
    else if (track) tracks[path + name] = track;
    if (inner) collectTracks(inner, `${path}${name}/`, tracks);
  }
  return tracks;
}

const appearAt = (second = 0): ClipTrack['active'] => [
  [0, false],
  [Math.max(second, 0.001), true],
];

function makeNodes(parent: Node, parts: Parts): void {
  for (const [name, part] of Object.entries(parts)) {
    const { picture: shown, lazyPicture, empty, text, fill, sparks, parts: inner, track: _, ...place } = part;
    const node = new Node(name);
    Object.assign(node, place);
    parent.attach(node);
    if (shown) {
      const found = picture('battleScene', shown);
      node.add(Sprite, { picture: found });
      if (found) {
        node.anchorX = found.anchorX;
        node.anchorY = found.anchorY;
      }
    }
    if (lazyPicture !== undefined) node.add(LazySprite, { pictureName: lazyPicture });
    if (empty) node.add(Sprite, {});
    if (text) write(node, text);
    if (fill) {
      node.setSize(fill.width, fill.height);
      node.color = fill.color;
      node.add(Fill);
    }
    if (sparks) addSparks(node, sparks);
    if (inner) makeNodes(node, inner);
  }
}

function addSparks(node: Node, { of, colors = [0xffffff, 0xffffff], at: _, ...settings }: SparkLook): void {
  node.add(Sparks, {
    rate: 0,
    startScale: [0.5, 1],
    endScale: 0.1,
    startAngle: [0, 360],
    spin: [-300, 300],
    endOpacity: 80,
    life: [0.2, 0.45],
    ...settings,
    pictures: of.flatMap((name) => picture('battleScene', name) ?? []),
    startColor: colors[0],
    endColor: colors[1],
  });
}

/** Texts of the battle are bold and have a dark outline, so that they are readable on any background. */
export function write(node: Node, { text, size, color, outline = [0x3a2a35, 5] }: TextLook): Label {
  node.color = color;
  return node.add(Label, { text, size, bold: true, outline: { color: outline[0], width: outline[1] } });
}
