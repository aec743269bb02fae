// A hut, where the folk cut wood.
import { buildingFigure } from '../families/building';

export default buildingFigure('hut', {
  skins: { up: { house: 'hut-up' }, 'up-b': { house: 'hut-up-b' }, 'up-c': { house: 'hut-up-c' } },
});
