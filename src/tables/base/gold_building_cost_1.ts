// Levels of the wood cabin and the lumber hut. From level 99 on the price rises evenly, so that cabins never fall behind.
import { laterList } from '../table';
import { collectingLevels } from './collectingLevels';

export const gold_building_cost_1 = laterList(() => {
  const levels = collectingLevels({
    coins: (level) => level + 4,
    seconds: 5,
    fanRon: (level) => level,
    price: (level) => (level <= 99 ? 5 * level ** 2 + 15 * level : 50490 + 1000 * (level - 99)),
  });
  // The first cabins wait for the tree: it is the next thing that a new player should care about.
  levels[2]!.upgradeCondition = 'buildLevel:main-2:1';
  return levels;
});
