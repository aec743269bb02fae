// A tone of any wave whose pitch may slide and tremble, and plain noise.
import { fillWithNoise, white } from './noise';
import { type Curve, highest, type Part, valueAt } from './part';
import { type Shape, type Source, shaped } from './shape';
import { SINE, TABLE, tableOf, type Wave } from './wave';

export interface Tone extends Shape {
  /** Hz. */
  pitch: Curve;
  wave?: Wave;
  /** Trembles so many times a second, by so many semitones. */
  vibrato?: readonly [hz: number, semitones: number];
  /** A second tone, at a multiple of the pitch, that bends the first: bells, growls, metal. It dies away with it. */
  bend?: readonly [ratio: number, depth: number];
  /** How far the pitch strays at random, in semitones. */
  stray?: number;
}

/** The bare tone, for parts that go on from there. */
export function oscillator(settings: Tone, rate: number): Source {
  const { pitch, wave = SINE, vibrato = [0, 0], bend, stray = 0, length } = settings;
  const table = tableOf(wave, highest(pitch), rate);
  let phase = 0;
  let bending = 0;
  let astray = 0;
  return (block, t) => {
    // It swings in only after the first moment, as players do.
    const swing = vibrato[1] * Math.min(1, t * 3) * Math.sin(2 * Math.PI * vibrato[0] * t * length);
    astray += (white() * stray * 3 - astray) * 0.2;
    const step = (valueAt(pitch, t) * 2 ** ((swing + astray) / 12)) / rate;
    const depth = bend ? (bend[1] * (1 - t)) / (2 * Math.PI) : 0;
    for (let i = 0; i < block.length; i++) {
      phase += step;
      let place = phase;
      if (bend) {
        bending += step * bend[0];
        place += depth * Math.sin(2 * Math.PI * bending);
      }
      place = (place - Math.floor(place)) * TABLE;
      const low = place | 0;
      block[i] = table[low]! + (table[low + 1]! - table[low]!) * (place - low);
    }
  };
}

export function tone(settings: Tone): Part {
  return shaped(settings, (rate) => oscillator(settings, rate));
}

export function noise(settings: Shape): Part {
  return shaped(settings, () => fillWithNoise);
}
