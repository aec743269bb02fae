// Levels of the training ground: only one.
import type { BuildingLevelRow } from './BuildingLevelRow';

export const hero_building_cost_1: BuildingLevelRow[] = [{ level: 1, fanRonValue: 50, repairTime: '10', repairUseResource: 'coin;800' }];
