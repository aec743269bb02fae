// The mine.
import { buildingFigure } from '../families/building';

export default buildingFigure('mine', { skins: { up: { house: 'mine-up' } } });
