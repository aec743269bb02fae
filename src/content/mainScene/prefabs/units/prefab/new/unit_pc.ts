/*
 * Builds the `unit_pc` prefab through the shared `building` family. The stage from 20 offers three
 * skins and raises the roof from 110 to 128.
 */
import { UnitWorkKindWood } from '../../../../../../base/scene/work/UnitWorkKindWood';
import { prefab } from '../../../../../../engine/bundles';
import { building } from '../../../../families/building';
import data from '../../../../figures/unit_pc';

export default prefab(() =>
  building('unit_pc', {
    data,
    ruin: 'hut-worn',
    stages: [
      { from: 0, skins: [''], roof: 110 },
      { from: 20, skins: ['up', 'up-b', 'up-c'], roof: 128 },
    ],
    work: UnitWorkKindWood,
  }),
);
