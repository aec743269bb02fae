/*
 * Builds the `unit_tech` prefab through the shared `building` family, with two stages, a tree and
 * TechnologyUpgradePanel as its detail panel.
 */
import { prefab } from '../../../../../../engine/bundles';
import { building } from '../../../../families/building';
import data from '../../../../figures/unit_tech';

export default prefab(() =>
  building(
    'unit_tech',
    {
      data,
      ruin: 'tech-worn',
      stages: [
        { from: 0, skins: [''] },
        { from: 5, skins: ['up'] },
      ],
      withTree: true,
    },
    { detailPanel: 'TechnologyUpgradePanel' },
  ),
);
