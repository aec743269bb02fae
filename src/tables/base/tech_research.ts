// Technologies of the research institute. Its rank unlocks the levels of all other technologies.
import { laterList } from '../table';
import { technologyLevels } from './technologyLevels';

export const tech_research = laterList(() => [...technologyLevels('technologyTime', 10, 'technologySubTime', (k) => [5 * k, 5 * k, 1800, k]), ...technologyLevels('technologyUpgrade', 9, 'technologyLevel', (k) => [k, 10 * k, 600 * k, k])]);
