// The tree of life.
import { buildingFigure } from '../families/building';

const standing = (shown: string) => ({ length: 1, plays: 0, slots: { house: [[0, shown]] as const } });

export default buildingFigure('tree-1', {
  skins: { 2: { house: 'tree-2' }, 3: { house: 'tree-3' } },
  motions: { build: standing('tree-site'), worn: standing('tree-worn') },
});
