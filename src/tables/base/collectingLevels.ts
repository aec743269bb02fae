// Levels of the buildings that earn coins. Upgrades cost only coins and finish at once, so that a rich player can tap
// through many levels.
import type { BuildingLevelRow } from './BuildingLevelRow';

/** The tree of life requires up to level 150. The rest is for players who continue after that. */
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
