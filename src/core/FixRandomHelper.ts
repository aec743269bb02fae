// Seeded random numbers. `random1` and `random2` add a constant to the seed; the others keep the draw as the new seed.
import { nextSeed as drawSmall, SEED_MODULUS as SMALL } from './helpers/random';

const LARGE = 4294967295;

/**
 * For seeds above about 397 million the product exceeds the exact range of a double and is
 * rounded. The results still repeat, but exact integer arithmetic would give another sequence.
 */
const drawLarge = (seed: number) => (22695477 * seed + 1) % LARGE;

/**
 * All methods share one seed, so an extra draw anywhere changes the later results.
 */
export const FixRandomHelper = {
  seed: 0,

  setSeed(seed: number): void {
    this.seed = seed;
    // Draws once and drops the result, so `seed` afterwards differs from the argument.
    this.random(0, 1);
  },

  random(a: number, b: number): number {
    return this.random3(a, b);
  },

  random1(a: number, b: number): number {
    // Seed 100 draws 2269547701, about 0.528 of the range, so `random1(1, 6)` gives trunc(1 +
    // 3.17) = 4.
    const value = drawLarge(this.seed);
    this.seed += 100;
    return Math.trunc(a + ((b - a + 1) * value) / LARGE);
  },

  random2(a: number, b: number): number {
    const value = drawSmall(this.seed);
    this.seed += 100;
    return Math.trunc(a + ((b - a + 1) * value) / SMALL);
  },

  random3(a: number, b: number): number {
    this.seed = drawSmall(this.seed);
    return Math.trunc(a + ((b - a + 1) * this.seed) / SMALL);
  },

  random4(a: number, b: number): number {
    this.seed = drawLarge(this.seed);
    return Math.trunc(a + ((b - a + 1) * this.seed) / LARGE);
  },

  random5(a: number, b: number): number {
    this.seed = drawSmall(this.seed);
    // Uses the remainder instead of scaling: a new seed of 17 with bounds 1 and 6 gives 1 + 17 % 6
    // = 6.
    return a + (this.seed % (b - a + 1));
  },
};
