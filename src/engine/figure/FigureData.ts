// What a figure is made of. Artists write a `FigureSource` by hand; `figure()` makes it ready to play.
// y points up, angles turn counter-clockwise in degrees, a picture turns about its own (0,0).
//
//   export default figure({
//     base: twoLegged,                       // bones, slots and motions to start from
//     pictures: 'hero',                      // slot `head` shows the picture `hero/head`
//     bones: { head: ['torso', 0, 46] },
//     motions: {
//       nod: { length: 0.4, events: [[0.2, 'playSound|yes']], keys: { 0.2: { head: -20, torso: { y: -3 } } } },
//     },
//   });
import { type Track, tracksOf } from './tracks';

/** What a bone hangs from, and where and how it hangs at rest. */
export type Bone = readonly [parent: string | null, x: number, y: number, angle?: number, scale?: number];

export interface Slot {
  name: string;
  /** The bone that moves it; the one of the same name by default. */
  bone?: string;
  /** Named like the slot by default; null for a slot that only holds another figure. */
  picture?: string | null;
  /** Unseen until a motion shows it. */
  hidden?: boolean;
  /** Its light is added to what lies behind. */
  add?: boolean;
  /** No part of the body, such as its shadow. What is hidden at rest is none either. */
  apart?: boolean;
}

/** How far a bone is from its rest: an angle, or more than that. */
export type BoneKey = number | { angle?: number; x?: number; y?: number; scale?: number; sx?: number; sy?: number };

/** How a slot looks from a moment on. Opacity glides from key to key, picture and colour change at once. */
export type SlotKey = number | string | { alpha?: number; tint?: number; picture?: string };

export interface Motion {
  length: number;
  /** How often it plays; 0: for ever. */
  plays?: number;
  /** Seconds to glide into it from the former motion. */
  fade?: number;
  events?: readonly (readonly [at: number, text: string])[];
  /**
   * Key poses by their second. A bone glides through the poses that name it; at the start and the end it is at rest,
   * and a loop ends as it began, unless a pose there says otherwise.
   */
  keys?: Readonly<Record<number, Readonly<Record<string, BoneKey>>>>;
  slots?: Readonly<Record<string, readonly (readonly [at: number, look: SlotKey])[]>>;
}

export interface FigureSource {
  base?: FigureSource;
  /** Folder of its pictures: a picture's name without a slash stands in it. */
  pictures?: string;
  bones?: Readonly<Record<string, Bone>>;
  /** Back to front; a name alone is a slot on the bone of that name. */
  slots?: readonly (string | Slot)[];
  /** Other pictures by skin and slot. */
  skins?: Readonly<Record<string, Readonly<Record<string, string>>>>;
  motions?: Readonly<Record<string, Motion>>;
}

export class FigureData {
  readonly boneNames: string[] = [];
  /** Index of each bone's parent, -1 for none; parents stand before their children. */
  readonly parents: Int16Array;
  readonly rest: Float32Array;
  readonly slots: readonly Slot[];
  readonly slotBones: Int16Array;
  /** Every picture that a slot can show; the first ones are those of the slots at rest, in order. */
  readonly pictures: string[];
  readonly skins: Readonly<Record<string, Readonly<Record<string, string>>>>;
  readonly motions: Readonly<Record<string, Motion>>;
  private readonly folder: string;
  private readonly tracks = new Map<Motion, Track[]>();

  constructor(source: FigureSource) {
    const whole = inherit(source);
    const bones = whole.bones ?? {};
    const place = (name: string): void => {
      if (this.boneNames.includes(name)) return;
      const bone = bones[name];
      if (!bone) throw new Error(`No bone "${name}" in the figure of ${source.pictures}`);
      if (bone[0] !== null) place(bone[0]);
      this.boneNames.push(name);
    };
    for (const name of Object.keys(bones)) place(name);

    this.parents = Int16Array.from(this.boneNames, (name) => {
      const parent = bones[name]![0];
      return parent === null ? -1 : this.boneNames.indexOf(parent);
    });
    this.rest = Float32Array.from(
      this.boneNames.flatMap((name) => {
        const [, x, y, angle = 0, scale = 1] = bones[name]!;
        return [angle, x, y, scale, scale];
      }),
    );
    this.slots = (whole.slots ?? []).map((slot) => (typeof slot === 'string' ? { name: slot } : slot));
    this.slotBones = Int16Array.from(this.slots, (slot) => this.boneIndex(slot.bone ?? slot.name));
    this.folder = whole.pictures ?? '';
    this.pictures = this.slots.map(({ name, picture = name }) => (picture === null ? '' : this.pictureName(picture)));
    this.skins = whole.skins ?? {};
    this.motions = whole.motions ?? {};
    for (const motion of Object.values(this.motions)) {
      for (const [, key] of Object.values(motion.slots ?? {}).flat()) {
        const picture = typeof key === 'object' ? key.picture : key;
        if (typeof picture !== 'string') continue;
        const name = this.pictureName(picture);
        if (!this.pictures.includes(name)) this.pictures.push(name);
      }
    }
  }

  boneIndex(name: string): number {
    const index = this.boneNames.indexOf(name);
    if (index < 0) throw new Error(`No bone "${name}" among ${this.boneNames.join(', ')}`);
    return index;
  }

  pictureName(picture: string): string {
    return picture.includes('/') ? picture : `${this.folder}/${picture}`;
  }

  slotIndex(name: string): number {
    return this.slots.findIndex((slot) => slot.name === name);
  }

  /** Worked out when first drawn: a game without pictures never needs them. */
  tracksOf(motion: Motion): Track[] {
    let tracks = this.tracks.get(motion);
    if (!tracks) {
      tracks = tracksOf(this, motion);
      this.tracks.set(motion, tracks);
    }
    return tracks;
  }
}

export function figure(source: FigureSource): FigureData {
  return new FigureData(source);
}

function inherit(source: FigureSource): FigureSource {
  if (!source.base) return source;
  const base = inherit(source.base);
  return {
    pictures: source.pictures ?? base.pictures,
    bones: { ...base.bones, ...source.bones },
    slots: source.slots ?? base.slots,
    skins: { ...base.skins, ...source.skins },
    motions: { ...base.motions, ...source.motions },
  };
}
