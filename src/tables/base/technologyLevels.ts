// Levels of the technologies. The tables write them as rules: a rule takes the level and gives the effect at that level
// (a total, not a step), the price in tech stones, the research time in seconds and the research rank that it needs.

export interface TechnologyLevelRow {
  index: number;
  publicTag: string;
  unlockCondition?: string;
  options_1: string;
  [furtherOption: `options_${number}`]: string;
  upgradeUseResource: string;
  upgradeTime: number;
}

type Rule = (level: number) => [effect: number, price: number, seconds: number, rank?: number];

export function technologyLevels(publicTag: string, levels: number, option: string, rule: Rule): TechnologyLevelRow[] {
  return Array.from({ length: levels }, (_, i) => {
    const [effect, price, seconds, rank] = rule(i + 1);
    const row: TechnologyLevelRow = { index: i + 1, publicTag, options_1: `${option};${effect}`, upgradeUseResource: `stone_tech;${price}`, upgradeTime: seconds };
    if (rank) row.unlockCondition = `tecUnitLv::${rank}`;
    return row;
  });
}

/** Which group of `size` levels a level falls in, from 1. */
export const group = (level: number, size: number): number => Math.ceil(level / size);
