// Voices: a buzzing tone and breath, filtered by a mouth that moves from letter to letter.

import { STEP, shaped } from './envelope';
import { Filter } from './Filter';
import { fillWithNoise } from './noise';
import { type Part, valueAt } from './part';
import { oscillator, type Tone } from './tone';

export interface Voice extends Tone {
  /** Vowels (a e i o u), m for closed lips and h for breath alone, each as long as the others. */
  say: string;
  /** Size of the throat: 1 is a grown man, 1.5 a child, 0.6 a beast. */
  small?: number;
  /** 0 to 1. */
  breath?: number;
  /** Rattle: rate, and depth from 0 to 1. */
  growl?: readonly [hz: number, depth: number];
}

/** Formants of each letter in Hz, and the share of the buzzing tone. */
const MOUTH: Record<string, readonly [number, number, number, number]> = {
  a: [780, 1250, 2600, 1],
  e: [500, 1850, 2500, 1],
  i: [300, 2250, 3000, 1],
  o: [480, 850, 2500, 1],
  u: [330, 700, 2300, 0.9],
  m: [250, 1000, 2100, 0.4],
  h: [700, 1500, 2600, 0],
};
const STRENGTH = [1, 0.8, 0.45];
const buzz = (n: number): number => n ** -0.75;

export function voice(settings: Voice): Part {
  const { say, small = 1, breath = 0.08, growl = [0, 0] } = settings;
  const letters = [...say].map((letter) => MOUTH[letter]!);
  const moves = [0, 1, 2, 3].map((i) => letters.map((letter) => letter[i]!));
  return shaped(settings, (rate) => {
    const throat = oscillator({ wave: buzz, ...settings }, rate);
    const mouth = STRENGTH.map((_, i) => new Filter('band', rate, 5 + 2 * i));
    const source = new Float32Array(STEP);
    const own = new Float32Array(STEP);
    let rattle = 0;
    return (block, t) => {
      throat(block, t);
      const voiced = valueAt(moves[3]!, t);
      const air = 2 * breath + (1 - voiced) * 0.8;
      fillWithNoise(source);
      for (let i = 0; i < block.length; i++) {
        const open = 1 - growl[1] * (0.5 + 0.5 * Math.sin(2 * Math.PI * (rattle + (i * growl[0]) / rate)));
        source[i] = (block[i]! * voiced + source[i]! * air) * open;
      }
      rattle += (block.length * growl[0]) / rate;
      block.fill(0);
      mouth.forEach((filter, i) => {
        own.set(source);
        filter.run(own, valueAt(moves[i]!, t) * small);
        for (let j = 0; j < block.length; j++) block[j]! += own[j]! * STRENGTH[i]!;
      });
    };
  });
}
