// Strength of the hero at each level, and the price of reaching it. Levels become more valuable every thirty levels.
import { laterList } from '../table';

export interface HeroLevelRow {
  level: number;
  maxHp: number;
  attack: number;
  defence: number;
  upgradeUseResource: string;
  upgradeUseMaterial?: string;
  reward1?: string;
}

const LEVELS = 240;
const BAND = 30;
const FIRST_PRICES = [0, 0, 100, 200, 500, 1000];
// From a level on, each further level costs this many coins more than the one before.
const PRICE_STEPS = [
  [82, 128000],
  [72, 64000],
  [62, 32000],
  [52, 16000],
  [42, 8000],
  [32, 4000],
  [22, 2000],
  [12, 1500],
  [7, 1000],
] as const;
const REWARDS: Record<number, string> = { 30: 'ultSkill;hero_ultskill_a1', 80: 'ultSkill;hero_ultskill_a3' };

function levels(): HeroLevelRow[] {
  const rows: HeroLevelRow[] = [];
  let maxHp = 300;
  let coins = 0;
  for (let level = 1; level <= LEVELS; level++) {
    maxHp += 100 * Math.ceil(level / BAND);
    coins = FIRST_PRICES[level - 1] ?? coins + PRICE_STEPS.find(([from]) => level >= from)![1];
    const reward1 = REWARDS[level];
    rows.push({ level, maxHp, attack: maxHp / 10 + 10, defence: 10, upgradeUseResource: `coin;${coins}`, ...(reward1 && { reward1 }) });
  }
  return rows;
}

export const hero_1_level_config = laterList(levels);
