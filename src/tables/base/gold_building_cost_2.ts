// Levels of the gathering hut.
import { laterList } from '../table';
import { collectingLevels } from './collectingLevels';

export const gold_building_cost_2 = laterList(() =>
  collectingLevels({
    coins: (level) => 10 * level + 40,
    seconds: 20,
    fanRon: (level) => 20 * level,
    // The product is 0 at level 1, so the first upgrade costs 100. Level 2 costs 100 + 45 * 2 =
    // 190.
    price: (level) => 100 + 45 * level * (level - 1),
  }),
);
