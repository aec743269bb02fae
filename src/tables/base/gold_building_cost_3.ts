// Levels of the fishing hut.
import { laterList } from '../table';
import { collectingLevels } from './collectingLevels';

export const gold_building_cost_3 = laterList(() =>
  collectingLevels({
    coins: (level) => 100 * level + 400,
    seconds: 60,
    fanRon: (level) => 30 * level,
    // The first upgrade costs 1000, as the product is 0 at level 1. Level 2 costs 1000 + 800 =
    // 1800.
    price: (level) => 1000 + 400 * level * (level - 1),
  }),
);
