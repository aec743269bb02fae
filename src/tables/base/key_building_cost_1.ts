// Levels of the workshop: only one.
import type { BuildingLevelRow } from './BuildingLevelRow';

export const key_building_cost_1: BuildingLevelRow[] = [{ level: 1, workSpeed: 1, fanRonValue: 50, upgradeUseResource: 'coin;20000', upgradeUsePopul: '1' }];
