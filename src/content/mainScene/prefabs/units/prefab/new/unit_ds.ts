/*
 * Builds the tree of life in three stages, whose skin names match those in the figure. The upgrade
 * animation is likewise named after the figure's upgrade motion.
 */
import { prefab } from '../../../../../../engine/bundles';
import { building } from '../../../../families/building';
import data from '../../../../figures/unit_ds';

export default prefab(() =>
  building(
    'unit_ds',
    {
      data,
      ruin: 'tree-worn',
      touchFrom: 0.4,
      stages: [
        { from: 0, skins: [''], size: 1 },
        { from: 2, skins: ['2'], size: 0.645 },
        { from: 3, skins: ['3'], size: 0.645 },
      ],
    },
    { upgradeAnim: 'upgrade', detailPanel: 'UnitSmallDetails2Panel' },
  ),
);
