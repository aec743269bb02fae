// Levels of the player (not the hero): experience to the next level, and the value of gems and material rewards.
import { laterList } from '../table';

export interface PlayerLevelRow {
  level: number;
  upgradeExp: number;
  coinExchangeRate: number;
  rewardMaterialMulti: number;
  upgradeReward?: string;
}

const LEVELS = 200;
const LAST_BETTER_RATE = 80;

export const PlayerLevelConfig: PlayerLevelRow[] = laterList(() =>
  Array.from({ length: LEVELS }, (_, index) => {
    const level = index + 1;
    const rated = Math.min(level, LAST_BETTER_RATE);
    return {
      level,
      upgradeExp: 10 * level + 10,
      coinExchangeRate: 272 + 4 * rated,
      rewardMaterialMulti: (9 + rated) / 100,
      ...(level > 1 && { upgradeReward: 'gem:10' }),
    };
  }),
);
