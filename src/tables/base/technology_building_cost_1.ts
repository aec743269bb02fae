// Levels of the research institute: only one.
import type { BuildingLevelRow } from './BuildingLevelRow';

export const technology_building_cost_1: BuildingLevelRow[] = [{ level: 1, fanRonValue: 50, repairTime: '10', repairUseResource: 'coin;800' }];
