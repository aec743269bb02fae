// Chests at the end of a room, in three sizes per stage level. Their contents grow with the level.
import { later } from '../table';

/**
 * For each pool, `rate` is the expected number of draws in percent: 448 gives four draws, and a fifth with a chance of
 * 48 %. This repeats `count` times.
 */
export interface BattleBoxRow {
  /** Character that represents the chest. */
  templateId: string;
  [pool: `pool${number}`]: string | undefined;
  [rate: `rate${number}`]: number | undefined;
  [count: `count${number}`]: number | undefined;
}

const LEVELS = 50;
/** From each of these levels on, chests contain clearly more technology stones. */
const RICHER_FROM = [5, 13, 23, 33, 43];

/** Chests drop keys from level 4 on, with a chance of `key` percent that rises by `growth` per level. */
const sizes = {
  small: { coins: 3, share: 1, key: 5, growth: 0.2 },
  big: { coins: 3, share: 2, key: 10, growth: 0.5 },
  boss: { coins: 6, share: 4, key: 50, growth: 0.5 },
};

function chest(level: number, size: keyof typeof sizes): BattleBoxRow {
  const { coins, share, key, growth } = sizes[size];
  const steps = RICHER_FROM.filter((from) => level >= from).length;
  return {
    templateId: `battle_chest_${size}`,
    pool1: `coin${level}`,
    rate1: 100,
    count1: coins,
    pool2: `material${level}`,
    rate2: level < 4 ? 0 : (share * (level + 6)) / 2,
    count2: 1,
    pool3: 'stone_tech',
    rate3: level < 2 ? 0 : share * (24.5 + level / 2 + 12.5 * steps),
    count3: 1,
    pool4: 'pool_drop_key',
    // Rounded, because a draw that 5.6 loses would succeed with 5.6000000000000005.
    rate4: level < 4 ? 0 : Math.round((key + growth * (level - 4)) * 10) / 10,
    count4: 1,
  };
}

export const BattleBoxConfig = later(() => {
  const chests: Record<string, BattleBoxRow> = {};
  for (let level = 1; level <= LEVELS; level++) {
    for (const size of ['small', 'big', 'boss'] as const) chests[`s${level}_${size}`] = chest(level, size);
  }
  return chests;
});
