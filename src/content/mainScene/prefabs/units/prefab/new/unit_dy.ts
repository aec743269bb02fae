/*
 * Builds the fisher's hut with UnitWorkFish as its work and its own door position. From 20 on it
 * wears the up skin, with the roof at 124.
 */
import { UnitWorkFish } from '../../../../../../base/scene/work/UnitWorkFish';
import { prefab } from '../../../../../../engine/bundles';
import { building } from '../../../../families/building';
import data from '../../../../figures/unit_dy';

export default prefab(() =>
  building('unit_dy', {
    data,
    ruin: 'fisher-worn',
    door: 54,
    stages: [
      { from: 0, skins: [''], roof: 106 },
      { from: 20, skins: ['up'], roof: 124 },
    ],
    work: UnitWorkFish,
  }),
);
