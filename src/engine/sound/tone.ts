// Tones with a variable pitch, and filtered noise.

import { type Envelope, type Source, shaped } from './envelope';
import type { Pass } from './Filter';
import { fillWithNoise, white } from './noise';
import { type Curve, highest, type Part, valueAt } from './part';
import { SINE, TABLE, tableOf, type Wave } from './wave';

export interface Tone extends Envelope {
  /** Hz. */
  pitch: Curve;
  wave?: Wave;
  vibrato?: readonly [hz: number, semitones: number];
  /** Frequency modulation by a second tone at a multiple of the pitch, fading to 0: bells, growls, metal. */
  bend?: readonly [ratio: number, depth: number];
  /** Random variation of the pitch in semitones. */
  stray?: number;
}

/** A tone without envelope, for parts that process it further. */
export function oscillator(settings: Tone, rate: number): Source {
  const { pitch, wave = SINE, vibrato = [0, 0], bend, stray = 0, length } = settings;
  const table = tableOf(wave, highest(pitch), rate);
  let phase = 0;
  let bending = 0;
  let astray = 0;
  return (block, t) => {
    // Vibrato sets in gradually, as players do it.
    const swing = vibrato[1] * Math.min(1, t * 3) * Math.sin(2 * Math.PI * vibrato[0] * t * length);
    astray += (white() * stray * 3 - astray) * 0.2;
    const step = (valueAt(pitch, t) * 2 ** ((swing + astray) / 12)) / rate;
    const depth = bend ? (bend[1] * (1 - t)) / (2 * Math.PI) : 0;
    // Local copies, which are faster in the inner loop.
    let place = phase;
    for (let i = 0; i < block.length; i++) {
      place += step;
      if (place >= 1) place -= 1;
      let bent = place;
      if (depth > 0) {
        bent += depth * Math.sin(2 * Math.PI * (bending + i * step * bend![0]));
        bent -= Math.floor(bent);
      }
      const exact = bent * TABLE;
      const low = exact | 0;
      block[i] = table[low]! + (table[low + 1]! - table[low]!) * (exact - low);
    }
    phase = place;
    if (bend) bending = (bending + block.length * step * bend[0]) % 1;
  };
}

export function tone(settings: Tone): Part {
  return shaped(settings, (rate) => oscillator(settings, rate));
}

/** Filtered noise, as loud as a tone of the same level whatever the filter lets pass. */
export function noise(settings: Envelope): Part {
  const { pass, corner = 1000, sharp = 0.7 } = settings;
  return shaped(settings, (rate) => (block, t) => {
    fillWithNoise(block);
    if (!pass) return;
    const hz = valueAt(corner, t);
    const width = bandwidthOf(pass, hz, sharp, rate);
    const gain = Math.sqrt(rate / 2 / Math.max(200, Math.min(width, rate / 2)));
    for (let i = 0; i < block.length; i++) block[i]! *= gain;
  });
}

/** Width in Hz of the range that a filter lets pass. */
function bandwidthOf(pass: Pass, hz: number, sharp: number, rate: number): number {
  if (pass === 'band') return (1.6 * hz) / sharp;
  return pass === 'low' ? 1.1 * hz : rate / 2 - hz;
}
