// Random numbers: from the device, or from a seed where results must be repeatable.
import { host } from '../../engine/host/host';
import { log } from '../../engine/log';

export interface Weighted {
  weight: number;
}

export const SEED_MODULUS = 233280;

export function nextSeed(seed: number): number {
  return (9301 * seed + 49297) % SEED_MODULUS;
}

/** Converts a state to a number from 0 to below 1. */
export function toFraction(seed: number): number {
  return seed / SEED_MODULUS;
}

export function toRange(fraction: number, least: number, most: number): number {
  return Math.trunc(least + (most - least + 1) * fraction);
}

/** Integer from 1 to a, or from a to b. */
export function random(a: number, b?: number): number {
  if (b !== undefined) return toRange(host().random(), a, b);
  return a === 0 ? 0 : toRange(host().random(), 1, a);
}

/** Removes the picked items from `list`, unless all are wanted. */
export function getRandomListByCount<T>(list: T[], count: number): T[] {
  if (list.length <= count) return list;
  return Array.from({ length: count }, () => list.splice(random(0, list.length - 1), 1)[0]!);
}

export function randomByNormalDistribution(mean: number, deviation: number): number {
  let u = 0;
  let s = 0;
  while (s <= 0 || s >= 1) {
    u = host().random() * 2 - 1;
    const v = host().random() * 2 - 1;
    s = u * u + v * v;
  }
  return Math.round(mean + deviation * u * Math.sqrt((-2 * Math.log(s)) / s));
}

export function randomBySeed(seed: number, least: number, most: number, offset = 0): number {
  return toRange(toFraction(nextSeed(seed + offset)), least, most);
}

/** Doesn't change `list`. */
export function getRandomListBySeed<T>(seed: number, list: T[], count: number): T[] {
  if (list.length <= count) return list;
  const rest = [...list];
  return Array.from({ length: count }, (_, i) => rest.splice(randomBySeed(seed, 0, rest.length - 1, i), 1)[0]!);
}

/** Index of the entry picked by a draw from 1 to the sum of all weights. Entries of weight 0 are never picked. */
export function pickByWeight(list: readonly Weighted[], draw: (total: number) => number): number {
  if (list.length <= 1) return 0;
  let rest = draw(list.reduce((sum, { weight }) => sum + weight, 0));
  const found = list.findIndex(({ weight }) => {
    rest -= weight;
    return rest <= 0;
  });
  return Math.max(found, 0);
}

export function getRandomIndexByWeight(seed: number, list: readonly Weighted[]): number {
  return pickByWeight(list, (total) => randomBySeed(seed, 1, total));
}

/** Removes the picked items from `list`, unless all are wanted. */
export function getRandomListWithWeight<T extends Weighted>(seed: number, list: T[], count: number): T[] {
  if (list.length <= count) return list;
  return Array.from({ length: count }, (_, i) => list.splice(getRandomIndexByWeight(seed + i, list), 1)[0]!);
}

/** For developers: logs how often each result occurs. */
export function testRandomFunc(draw: () => unknown, count: number): void {
  const counts = new Map<unknown, number>();
  for (let i = 0; i < count; i++) {
    const result = draw();
    counts.set(result, (counts.get(result) ?? 0) + 1);
  }
  for (const [result, times] of counts) log.info(String(result), times);
}

/**
 * For developers: logs the first draws, the spread between successive ones, and how evenly the numbers are distributed.
 */
export function analysisRandomFunc(draw: (a: number, b: number) => number, a: number, b: number): void {
  log.info(Array.from({ length: 10 }, () => draw(a, b)).join(' '));
  let spread = 0;
  for (let round = 0; round < 100; round++) {
    let last = draw(a, b);
    for (let i = 1; i < 1000; i++) {
      const next = draw(a, b);
      spread += (next - last) ** 2;
      last = next;
    }
  }
  log.info('离散度', spread / 100000);
  const counts = new Array<number>(b - a + 1).fill(0);
  for (let i = 0; i < 10000; i++) counts[draw(a, b) - a]!++;
  const expected = Math.round(10000 / counts.length);
  counts.forEach((count, i) => {
    if (count !== expected) log.info(a + i, count);
  });
  log.info(
    '均匀度',
    counts.reduce((sum, count) => sum + (count - expected) ** 2, 0),
  );
}
