// The first table of equipment levels, with six slots and seven qualities. Unused.
import { laterList } from '../table';

const slots = ['weapon', 'armor', 'helmet', 'ring', 'shoes', 'necklace'] as const;
const factors = { white: 5, green: 6, blue: 8, purple: 10, orange: 14, red: 20, colorful: 30 };

type Slot = (typeof slots)[number];

/**
 * The slot columns are optional because white has none above level 20.
 */
export type OldEquipmentLevelRow = Record<'level' | 'costMaterial' | 'returnMaterial' | 'costCoin' | 'returnCoin', number> & Partial<Record<`${Slot}_${keyof typeof factors}`, number>>;

const LEVELS = 80;
const WHITE_LEVELS = 20;

/**
 * Levels 1 to 5 cost 0, 1, 1, 2 and 2, levels 6 to 10 cost 3, and 11 to 15 cost 4. From there each
 * block of five adds 2: level 16 costs 6, level 80 costs 30.
 */
const materialCost = (level: number) => (level > 15 ? 2 * Math.ceil(level / 5) - 2 : ([0, 1, 1, 2, 2][level - 1] ?? (level > 10 ? 4 : 3)));
/**
 * Past level 20 the price rises twice as fast: 5000 at level 20, 5500 at 21.
 */
const coinCost = (level: number) => (level === 1 ? 0 : 250 * level + 250 * Math.max(0, level - 20));

/** Grows by `step` per level up to level 10, by `step` + 1 up to 20, then by `step` + 2. */
const unit = (level: number, first: number, step: number) => first + step * (level - 1) + Math.max(0, level - 10) + Math.max(0, level - 20);

function levels(): OldEquipmentLevelRow[] {
  // Running totals that include the current level's cost, so levels must be built in ascending
  // order.
  let returnMaterial = 0;
  let returnCoin = 0;
  return Array.from({ length: LEVELS }, (_, index) => {
    const level = index + 1;
    const costMaterial = materialCost(level);
    const costCoin = coinCost(level);
    returnMaterial += costMaterial;
    returnCoin += costCoin;
    const row: OldEquipmentLevelRow = { level, costMaterial, returnMaterial, costCoin, returnCoin };
    for (const [quality, factor] of Object.entries(factors) as [keyof typeof factors, number][]) {
      if (quality === 'white' && level > WHITE_LEVELS) continue;
      // Blue at level 12: weapon (5 + 11 + 2) * 8 = 144 and armor (10 + 22 + 2) * 8 * 2 = 544, so
      // the ring gets 72 and the helmet 272.
      const weapon = unit(level, 5, 1) * factor;
      const armor = unit(level, 10, 2) * factor * 2;
      const values: Record<Slot, number> = { weapon, armor, helmet: armor / 2, ring: Math.ceil(weapon / 2), shoes: armor / 2, necklace: Math.ceil(weapon / 2) };
      for (const slot of slots) row[`${slot}_${quality}`] = values[slot];
    }
    return row;
  });
}

export const EquipmentLevelConfig = laterList(levels);
