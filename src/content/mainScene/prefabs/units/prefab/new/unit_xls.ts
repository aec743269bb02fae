/*
 * Builds the `unit_xls` prefab through the shared `building` family, with two stages, a tree and
 * HeroInfoPanel as its detail panel.
 */
import { prefab } from '../../../../../../engine/bundles';
import { building } from '../../../../families/building';
import data from '../../../../figures/unit_xls';

export default prefab(() =>
  building(
    'unit_xls',
    {
      data,
      ruin: 'hall-worn',
      stages: [
        { from: 0, skins: [''] },
        { from: 5, skins: ['up'] },
      ],
      withTree: true,
    },
    { detailPanel: 'HeroInfoPanel' },
  ),
);
