// Levels of the mine: only one.
import type { BuildingLevelRow } from './BuildingLevelRow';

export const ore_building_cost_1: BuildingLevelRow[] = [{ level: 1, fanRonValue: 50, upgradeUseResource: 'coin;20000', upgradeUsePopul: '1' }];
