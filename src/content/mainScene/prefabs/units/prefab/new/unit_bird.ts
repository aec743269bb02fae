/*
 * Builds the statue with a worn picture for its ruin and two stages, the second using the figure's
 * up skin from 5; its details open the item synthesis panel.
 */
import { prefab } from '../../../../../../engine/bundles';
import { building } from '../../../../families/building';
import data from '../../../../figures/unit_bird';

export default prefab(() =>
  building(
    'unit_bird',
    {
      data,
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
