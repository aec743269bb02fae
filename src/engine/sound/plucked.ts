// Plucked string: a short noise that circulates in a delay line and loses its high frequencies.
import { white } from './noise';
import type { Part } from './part';

export interface Plucked {
  /** Hz. */
  pitch: number;
  length: number;
  level?: number;
  /** 0 is a soft thumb, 1 a fingernail. */
  bright?: number;
}

export function plucked({ pitch, length, level = 1, bright = 0.5 }: Plucked): Part {
  return (out, rate) => {
    // The smoothing in the loop delays the string by half a sample.
    const period = rate / pitch - 0.5;
    const size = Math.floor(period);
    const between = period - size;
    const string = new Float32Array(size + 1);
    const edge = 0.15 + 0.85 * bright;
    let smooth = 0;
    let mean = 0;
    for (let i = 0; i <= size; i++) {
      smooth += edge * (white() - smooth);
      string[i] = smooth;
      mean += smooth / (size + 1);
    }
    let strength = 0;
    for (let i = 0; i <= size; i++) {
      string[i]! -= mean;
      strength += string[i]! ** 2;
    }
    const gain = (level * 0.5) / Math.sqrt(strength / (size + 1));
    const keep = 0.001 ** (1 / (length * pitch));
    const count = Math.min(out.length, Math.round(length * rate));
    let place = 0;
    let last = 0;
    for (let i = 0; i < count; i++) {
      const following = place === size ? 0 : place + 1;
      const sample = string[following]! * (1 - between) + string[place]! * between;
      string[place] = keep * 0.5 * (sample + last);
      last = sample;
      out[i]! += sample * gain;
      place = following;
    }
  };
}
