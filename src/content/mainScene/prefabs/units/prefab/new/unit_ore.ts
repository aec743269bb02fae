/*
 * Builds the mine with UnitWorkOre as its work, the same collecting bubble as the workshop and a
 * details panel of its own. The up skin from the figure takes over at 5.
 */
import { UnitWorkOre } from '../../../../../../base/scene/work/UnitWorkOre';
import { prefab } from '../../../../../../engine/bundles';
import { building } from '../../../../families/building';
import data from '../../../../figures/unit_ore';
import tipCollect from '../../tips/tipCollectMake';

export default prefab(() =>
  building(
    'unit_ore',
    {
      data,
      ruin: 'mine-worn',
      stages: [
        { from: 0, skins: [''] },
        { from: 5, skins: ['up'] },
      ],
      withTree: true,
      work: UnitWorkOre,
      tipCollect,
    },
    { detailPanel: 'UnitSmallDetailsOrePanel' },
  ),
);
