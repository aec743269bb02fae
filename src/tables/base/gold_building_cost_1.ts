// Levels of the wood cabin and the lumber hut. From level 99 on the price rises linearly, so that cabins stay worth
// upgrading.
import { laterList } from '../table';
import { collectingLevels } from './collectingLevels';

export const gold_building_cost_1 = laterList(() => {
  const levels = collectingLevels({
    coins: (level) => level + 4,
    seconds: 5,
    fanRon: (level) => level,
    price: (level) => (level <= 99 ? 5 * level ** 2 + 15 * level : 50490 + 1000 * (level - 99)),
  });
  // The first cabins require an upgrade of the tree, which should be a new player's next goal.
  levels[2]!.upgradeCondition = 'buildLevel:main-2:1';
  return levels;
});
