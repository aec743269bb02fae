// Levels of the buildings that earn coins. They are paid with coins alone and done at once, so that a player with a
// full purse can tap through many levels.
import type { BuildingLevelRow } from './BuildingLevelRow';

/** The tree of life asks for level 150 at last; the other half is for those who play on. */
const HIGHEST_LEVEL = 300;

interface Growth {
  coins(level: number): number;
  seconds: number;
  fanRon(level: number): number;
  price(level: number): number;
}

export function collectingLevels({ coins, seconds, fanRon, price }: Growth): BuildingLevelRow[] {
  return Array.from({ length: HIGHEST_LEVEL }, (_, index) => {
    const level = index + 1;
    return {
      level,
      collect: `coin;${coins(level)};${seconds}`,
      fanRonValue: fanRon(level),
      addPopul: '0',
      upgradeUseResource: `coin;${price(level)}`,
      upgradeUsePopul: '1',
      upgradeUseTime: '0',
    };
  });
}
