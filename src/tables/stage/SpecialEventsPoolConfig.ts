// Weighted pools for the cards, blessings and wheels of the cats.
import { type Cell, keyed } from '../table';

/**
 * Gives the generated column names a type narrower than string, so that they still match the keys
 * of the row.
 */
type PoolCell = `item${number}` | `weight${number}`;

/** An item cell is "item|min|max|param". */
export type SpecialEventsPoolRow = { id: string } & Partial<Record<`item${number}`, string>> & Partial<Record<`weight${number}`, number>>;

// Coins on the wheel (first five) and on the big wheel (last three) of stages 2 to 16.
const WHEEL_COINS: Record<number, number[]> = {
  2: [590, 1170, 1760, 2340, 2930, 7030, 9370, 11720],
  3: [640, 1280, 1920, 2560, 3200, 7680, 10240, 12800],
  4: [740, 1480, 2220, 2960, 3700, 8870, 11830, 14780],
  5: [1320, 2630, 3950, 5270, 6580, 15800, 21070, 26330],
  6: [1400, 2790, 4190, 5580, 6980, 16750, 22330, 27920],
  7: [2160, 4320, 6480, 8650, 10810, 25940, 34580, 43230],
  8: [2350, 4690, 7040, 9390, 11730, 28160, 37540, 46930],
  9: [2750, 5500, 8250, 11000, 13740, 32990, 43980, 54980],
  10: [2930, 5870, 8800, 11730, 14670, 35200, 46940, 58670],
  11: [3420, 6840, 10260, 13680, 17090, 41030, 54700, 68380],
  12: [3580, 7160, 10740, 14320, 17900, 42970, 57290, 71610],
  13: [4130, 8260, 12380, 16510, 20640, 49540, 66050, 82570],
  14: [4890, 9780, 14670, 19560, 24450, 58690, 78250, 97810],
  15: [6890, 13790, 20680, 27570, 34470, 82720, 110300, 137870],
  16: [7970, 15940, 23910, 31880, 39850, 95640, 127530, 159410],
};

/**
 * Minimum and maximum are equal, so the quantity is fixed: 40 gems with weight 200 become
 * "gem|40|40" and 200. The result is two neighbouring cells, to be spread into a row.
 */
const item = (id: string, quantity: number, weight: number): Cell[] => [`${id}|${quantity}|${quantity}`, weight];
/**
 * The buff id goes into the fourth part of the cell, as in "buff|1|1|videoCure". With the default
 * weight all entries of a pool are equally likely.
 */
const buff = (id: string, weight = 500): Cell[] => [`buff|1|1|${id}`, weight];

/**
 * The stages are strings here, in ascending order, because integer keys of an object are listed
 * that way.
 */
const wheels = Object.entries(WHEEL_COINS);
/**
 * For the five coin slots. With the 200 of the healing slot they add up to 1000, so on stage 2 the
 * 590 coins have 20 % and the 2930 coins 10 %. The length also keeps the last three amounts of
 * `WHEEL_COINS` off the small wheel.
 */
const WEIGHTS = [200, 200, 200, 100, 100];

/**
 * Item and weight columns alternate, in the same order as the pairs from `item` and `buff`. Six
 * pairs are the limit; the wheels use all of them, while cards and blessings leave the rest empty.
 * The big wheel alternates gems and coins: the gems are 40, 60 and 80 on every stage, and only the
 * coins grow.
 */
export const SpecialEventsPoolConfig = keyed<SpecialEventsPoolRow>(['id', ...Array.from({ length: 6 }, (_, i): PoolCell[] => [`item${i + 1}`, `weight${i + 1}`]).flat()], () => [
  ['recoverPercent50', ...buff('healByPercent30')],
  ['addProperty5', ...buff('tcoAddCrit5'), ...buff('tcoAddAttack5'), ...buff('tcoAddMaxHp5')],
  ...wheels.map(([stage, coins]) => [`poolWheelStage${stage}`, ...buff('wheelHealByPercent20', 200), ...WEIGHTS.flatMap((weight, i) => item('coinBag_3', coins[i]!, weight))]),
  ...wheels.map(([stage, coins]) => [`poolWheelSurfGemStage${stage}`, ...item('gem', 40, 200), ...item('coinBag_4', coins[5]!, 200), ...item('gem', 60, 200), ...item('coinBag_4', coins[6]!, 200), ...item('gem', 80, 100), ...item('coinBag_4', coins[7]!, 100)]),
  ['beginBless', ...buff('blessAddAttack20'), ...buff('blessAddCrit20')],
  ['catAngel', ...buff('videoCure')],
]);
