/*
 * Builds the berry cabin with UnitWorkPick as its work. From 20 on it has two skins to draw on,
 * and the roof rises from 106 to 130.
 */
import { UnitWorkPick } from '../../../../../../base/scene/work/UnitWorkPick';
import { prefab } from '../../../../../../engine/bundles';
import { building } from '../../../../families/building';
import data from '../../../../figures/unit_cgz';

export default prefab(() =>
  building('unit_cgz', {
    data,
    ruin: 'cabin-worn',
    stages: [
      { from: 0, skins: [''], roof: 106 },
      { from: 20, skins: ['up', 'up-b'], roof: 130 },
    ],
    work: UnitWorkPick,
  }),
);
