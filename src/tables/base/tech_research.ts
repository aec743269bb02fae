// Technologies of the research institute. Its rank opens the levels of all others.
import { laterList } from '../table';
import { technologyLevels } from './technologyLevels';

export const tech_research = laterList(() => [...technologyLevels('technologyTime', 10, 'technologySubTime', (k) => [5 * k, 5 * k, 1800, k]), ...technologyLevels('technologyUpgrade', 9, 'technologyLevel', (k) => [k, 10 * k, 600 * k, k])]);
