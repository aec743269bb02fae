// Plays the motions of one figure. Time and events don't depend on drawing: only `look()` computes poses.
import type { FigureData, Motion } from './FigureData';
import { newPose, PART, type Pose, pose } from './pose';
import { ALPHA, PICTURE } from './tracks';

export interface PlayOptions {
  /** Seconds to blend from the last drawn pose; by default the motion's own. */
  fade?: number;
  /** 1 is normal speed; negative values play backwards. */
  speed?: number;
  /** Number of plays instead of the motion's own; 0 loops forever. */
  times?: number;
}

/** A pose, ready to draw. Parts are sorted back to front. */
export interface Look {
  /** `PART` numbers for each part. */
  parts: Float32Array;
  /** The last number of each part is an index into this list; '' draws nothing. */
  pictures: readonly string[];
  /** Parts drawn with additive blending. */
  add: readonly boolean[];
  /** Parts that belong to the body and get a rim. */
  solid: readonly boolean[];
}

/** Look of a figure that consists of one picture. */
export function lookOf(picture: string): Look {
  return {
    parts: new Float32Array([1, 0, 0, 1, 0, 0, 1, 0xffffff, 0]),
    pictures: [picture],
    add: [false],
    solid: [true],
  };
}

interface AttachedFigure {
  slot: number;
  player: FigurePlayer;
}

const FADE = 0.08;

export class FigurePlayer {
  timeScale = 1;
  /** Name of the last started motion, even if it has ended. */
  current = '';

  private motion?: Motion;
  private speed = 1;
  private clock = 0;
  /** Time of the next event or end. Until then, `advance` only adds to the clock. */
  private due = Number.POSITIVE_INFINITY;
  private event = 0;
  private timesLeft = 0;
  /** Number of started motions; shows whether a callback has started another one. */
  private turn = 0;

  private fadeEnd = 0;
  private fadeFrom?: Float32Array;
  private seen?: Pose;
  private skinName = '';
  private attachedFigures: AttachedFigure[] = [];
  private whole?: Look;

  constructor(readonly figure: FigureData) {}

  /** Returns false and changes nothing when the figure has no such motion. Events come from the next `advance` on. */
  play(name: string, { fade, speed = 1, times }: PlayOptions = {}): boolean {
    const motion = this.figure.motions[name];
    if (!motion) return false;
    this.turn++;
    this.current = name;
    this.motion = motion;
    this.speed = speed;
    // A looping motion of length 0 would never leave the loop in `catchUp`.
    this.timesLeft = motion.length > 0 ? (times ?? motion.plays ?? 1) : 1;
    this.fadeEnd = Math.min((fade ?? motion.fade ?? FADE) * Math.abs(speed), motion.length);
    if (this.seen && this.fadeEnd > 0) {
      this.fadeFrom ??= new Float32Array(this.seen.bones.length);
      this.fadeFrom.set(this.seen.bones);
    }
    this.restart(0);
    return true;
  }

  /** Returns to the rest pose, so that a figure from a pool doesn't blend from its last one. */
  reset(): void {
    this.turn++;
    this.current = '';
    this.motion = undefined;
    this.due = Number.POSITIVE_INFINITY;
    this.fadeEnd = 0;
    this.seen?.bones.set(this.figure.rest);
  }

  get playing(): boolean {
    return this.due < Number.POSITIVE_INFINITY;
  }

  /** Calls `onEvent` for each passed event in order, and `onEnd` after each play; `over` is true after the last. */
  advance(seconds: number, onEvent?: (text: string) => void, onEnd?: (name: string, over: boolean) => void): void {
    const step = seconds * this.timeScale;
    if (step <= 0) return;
    for (let i = 0; i < this.attachedFigures.length; i++) this.attachedFigures[i]!.player.advance(step);
    this.clock += step * Math.abs(this.speed);
    if (this.clock >= this.due) this.catchUp(onEvent, onEnd);
  }

  private catchUp(onEvent?: (text: string) => void, onEnd?: (name: string, over: boolean) => void): void {
    const { turn, motion, current } = this;
    while (turn === this.turn && this.clock >= this.due) {
      const event = this.eventAt(this.event);
      if (event) {
        this.event++;
        this.due = this.nextDue();
        onEvent?.(event[1]);
        continue;
      }
      const over = this.timesLeft === 1;
      if (over) {
        this.clock = motion!.length;
        this.due = Number.POSITIVE_INFINITY;
      } else {
        if (this.timesLeft > 0) this.timesLeft--;
        this.fadeEnd = 0;
        this.restart(this.clock - motion!.length);
      }
      onEnd?.(current, over);
    }
  }

  private restart(clock: number): void {
    this.clock = clock;
    this.event = 0;
    this.due = this.nextDue();
  }

  private eventAt(index: number): readonly [number, string] | undefined {
    const events = this.motion!.events;
    return events?.[this.speed < 0 ? events.length - 1 - index : index];
  }

  private nextDue(): number {
    const event = this.eventAt(this.event);
    const { length } = this.motion!;
    if (!event) return length;
    return this.speed < 0 ? length - event[0] : event[0];
  }

  /** Selects a skin; '' is the default look. */
  skin(name: string): void {
    this.skinName = name;
    this.whole = undefined;
  }

  /**
   * Puts another figure into a slot, such as a weapon into a hand, or removes it. Returns false without such a slot.
   */
  attach(slotName: string, figure: FigureData | undefined, skin = ''): boolean {
    const slot = this.figure.slotIndex(slotName);
    if (slot < 0) return false;
    this.attachedFigures = this.attachedFigures.filter((one) => one.slot !== slot);
    if (figure) {
      const player = new FigurePlayer(figure);
      player.skin(skin);
      player.play('idle', { times: 0 });
      this.attachedFigures.push({ slot, player });
      this.attachedFigures.sort((a, b) => a.slot - b.slot);
    }
    this.whole = undefined;
    return true;
  }

  /** The current pose. Returns the same object until the skin or an attached figure changes. */
  look(): Look {
    this.seen ??= newPose(this.figure);
    const { motion, clock, fadeEnd } = this;
    const time = motion && this.speed < 0 ? motion.length - clock : clock;
    pose(this.figure, motion, time, this.seen, this.fadeFrom, clock < fadeEnd ? clock / fadeEnd : 1);
    this.whole ??= this.assemble();
    if (this.attachedFigures.length) this.fill(this.whole.parts, this.seen.parts);
    return this.whole;
  }

  /** Copy of the current pose, for afterimages. */
  freeze(): Look {
    const look = this.look();
    return { ...look, parts: look.parts.slice() };
  }

  private assemble(): Look {
    const { slots, pictures: plain, skins } = this.figure;
    const skin = skins[this.skinName];
    const pictures = plain.map((picture, i) => {
      const other = skin?.[slots[i]?.name ?? ''];
      return other === undefined ? picture : this.figure.pictureName(other);
    });
    const add = slots.map((slot) => slot.add === true);
    const solid = slots.map((slot) => !slot.hidden && !slot.apart);
    if (!this.attachedFigures.length) return { parts: this.seen!.parts, pictures, add, solid };
    let extra = 0;
    for (const { slot, player } of this.attachedFigures) {
      const attached = player.look();
      pictures.push(...attached.pictures);
      add.splice(slot + 1 + extra, 0, ...attached.add);
      solid.splice(slot + 1 + extra, 0, ...attached.solid);
      extra += attached.add.length;
    }
    return { parts: new Float32Array(add.length * PART), pictures, add, solid };
  }

  /** Writes the figure's own parts, each followed by the parts of the figure attached to its slot. */
  private fill(out: Float32Array, own: Float32Array): void {
    let at = 0;
    let copied = 0;
    let pictures = this.figure.pictures.length;
    for (let g = 0; g < this.attachedFigures.length; g++) {
      const { slot, player } = this.attachedFigures[g]!;
      for (const end = (slot + 1) * PART; copied < end; ) out[at++] = own[copied++]!;
      const host = slot * PART;
      const look = player.look();
      for (let part = 0; part < look.parts.length; part += PART, at += PART) {
        for (let k = 0; k < 6; k += 2) {
          const x = look.parts[part + k]!;
          const y = look.parts[part + k + 1]!;
          out[at + k] = own[host]! * x + own[host + 2]! * y + (k === 4 ? own[host + 4]! : 0);
          out[at + k + 1] = own[host + 1]! * x + own[host + 3]! * y + (k === 4 ? own[host + 5]! : 0);
        }
        out[at + ALPHA] = look.parts[part + ALPHA]! * own[host + ALPHA]!;
        out[at + ALPHA + 1] = look.parts[part + ALPHA + 1]!;
        out[at + PICTURE] = look.parts[part + PICTURE]! + pictures;
      }
      pictures += look.pictures.length;
    }
    while (copied < own.length) out[at++] = own[copied++]!;
  }
}
