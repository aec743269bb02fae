// The hero's house.
import { buildingFigure } from '../families/building';

export default buildingFigure('hall', { skins: { up: { house: 'hall-up' } } });
