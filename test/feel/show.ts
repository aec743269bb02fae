// Prints measured values beside their limits, and marks those that exceed them.
import { holds, type Measured } from './Measure.ts';

export const round = (value: number) => String(Math.round(value * 100) / 100);

export function show(results: readonly Measured[]): void {
  for (const one of results) {
    const { what, value, unit, limit, least } = one;
    const bound = `${least ? 'at least' : 'at most'} ${limit}`;
    console.log(`${holds(one) ? '  ' : '! '}${what.padEnd(44)}${`${round(value)} ${unit}`.padEnd(22)}${bound}`);
  }
}
