// Data of skeletal figures. `figure()` makes a hand-written `FigureSource` ready to play.
// y points up, angles are in degrees counter-clockwise, and pictures turn around their own origin.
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

/** Parent bone, and the position, angle and scale at rest. */
export type Bone = readonly [parent: string | null, x: number, y: number, angle?: number, scale?: number];

export interface Slot {
  name: string;
  /** Bone that the slot follows; by default the one of the same name. */
  bone?: string;
  /** By default the slot's name; null for a slot that only holds another figure. */
  picture?: string | null;
  /** Invisible until a motion shows it. */
  hidden?: boolean;
  /** Additive blending. */
  add?: boolean;
  /** Not part of the body, such as the shadow: has no rim and doesn't count for the height. Hidden slots neither. */
  apart?: boolean;
}

/** Offset of a bone from its rest pose; a number is an angle. */
export type BoneKey = number | { angle?: number; x?: number; y?: number; scale?: number; sx?: number; sy?: number };

/** Look of a slot: a number is the opacity, a text the picture. Only opacity is interpolated. */
export type SlotKey = number | string | { alpha?: number; tint?: number; picture?: string };

export interface Motion {
  length: number;
  /** Number of plays; 0 loops forever. */
  plays?: number;
  /** Seconds to blend from the previous motion. */
  fade?: number;
  events?: readonly (readonly [at: number, text: string])[];
  /**
   * Key poses by second. Bones are interpolated between the poses that name them. By default, motions start and end at
   * rest, and loops end as they begin.
   */
  keys?: Readonly<Record<number, Readonly<Record<string, BoneKey>>>>;
  slots?: Readonly<Record<string, readonly (readonly [at: number, look: SlotKey])[]>>;
}

export interface FigureSource {
  base?: FigureSource;
  /** Folder for picture names without a slash. */
  pictures?: string;
  bones?: Readonly<Record<string, Bone>>;
  /** Back to front. A text is a slot on the bone of that name. */
  slots?: readonly (string | Slot)[];
  /** Replacement pictures by skin and slot. */
  skins?: Readonly<Record<string, Readonly<Record<string, string>>>>;
  motions?: Readonly<Record<string, Motion>>;
}

export class FigureData {
  readonly boneNames: string[] = [];
  /** Index of each bone's parent, or -1. Parents come before their children. */
  readonly parents: Int16Array;
  readonly rest: Float32Array;
  readonly slots: readonly Slot[];
  readonly slotBones: Int16Array;
  /** All pictures that slots can show. The first ones are those of the slots at rest, in order. */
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

  /** Computed on first use, because headless runs never need them. */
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
