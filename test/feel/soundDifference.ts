// Difference between two sounds as heard: 0 is identical, and sounds around 1 can't be confused.
import { Filter } from '../../src/engine/sound/Filter';
import type { Sound } from '../../src/engine/sound/sound';

const RATE = 32000;
/** Hertz; bands of half an octave. */
const BANDS = Array.from({ length: 14 }, (_, i) => 110 * 2 ** (i / 2));
const MOMENT = 0.01 * RATE;
const MOMENTS = 30;
/** Decibels relative to the loudest band and moment. Anything below counts as silence. */
const FLOOR = -20;

function pictureOf(sound: Sound): number[] {
  const [samples] = sound.render(RATE);
  const picture = BANDS.flatMap((hz) => {
    const band = samples!.slice();
    new Filter('band', RATE, 2.9).run(band, hz);
    return Array.from({ length: MOMENTS }, (_, i) => {
      const moment = band.subarray(i * MOMENT, (i + 1) * MOMENT);
      return 10 * Math.log10(moment.reduce((sum, x) => sum + x * x, 1e-12));
    });
  });
  const loudest = Math.max(...picture);
  return picture.map((level) => Math.max(FLOOR, level - loudest));
}

export function soundDifference(one: Sound, other: Sound): number {
  const [a, b] = [one, other].map((sound) => {
    const picture = pictureOf(sound);
    const mean = picture.reduce((sum, level) => sum + level, 0) / picture.length;
    return picture.map((level) => level - mean);
  }) as [number[], number[]];
  const product = (x: readonly number[], y: readonly number[]) => x.reduce((sum, level, i) => sum + level * y[i]!, 0);
  return 1 - product(a, b) / Math.sqrt(product(a, a) * product(b, b));
}
