// A cabin, where they gather fruit.
import { buildingFigure } from '../families/building';

export default buildingFigure('cabin', { skins: { up: { house: 'cabin-up' }, 'up-b': { house: 'cabin-up-b' } } });
