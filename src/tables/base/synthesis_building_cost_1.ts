// Levels of the statue: only one.
import type { BuildingLevelRow } from './BuildingLevelRow';

export const synthesis_building_cost_1: BuildingLevelRow[] = [{ level: 1, fanRonValue: 50, upgradeUseResource: 'coin;20000', upgradeUsePopul: '3' }];
