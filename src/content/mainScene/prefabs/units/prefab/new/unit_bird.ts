import { prefab } from '../../../../../../engine/bundles';
import { building } from '../../../../families/building';
import data from '../../../../figures/unit_bird';

export default prefab(() =>
  building(
    'unit_bird',
    {
      data,
      tableScale: 1,
      ruin: 'statue-worn',
      stages: [
        { from: 0, skins: [''] },
        { from: 5, skins: ['up'] },
      ],
      withTree: true,
    },
    { detailPanel: 'ItemSynthesisPanel' },
  ),
);
