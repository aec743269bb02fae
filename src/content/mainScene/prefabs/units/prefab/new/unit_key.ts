/*
 * Builds the pickaxe workshop with UnitWorkKey as its work and its own collecting bubble. The up
 * skin starts at 5 and must exist under that name in the figure's skins.
 */
import { UnitWorkKey } from '../../../../../../base/scene/work/UnitWorkKey';
import { prefab } from '../../../../../../engine/bundles';
import { building } from '../../../../families/building';
import data from '../../../../figures/unit_key';
import tipCollect from '../../tips/tipCollectMake';

export default prefab(() =>
  building(
    'unit_key',
    {
      data,
      ruin: 'smithy-worn',
      stages: [
        { from: 0, skins: [''] },
        { from: 5, skins: ['up'] },
      ],
      withTree: true,
      work: UnitWorkKey,
      tipCollect,
    },
    { detailPanel: 'UnitSmallDetailsKeyPanel' },
  ),
);
