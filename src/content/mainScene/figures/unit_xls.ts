// The hero's house.
import { buildingFigure } from '../families/buildingFigure';

export default buildingFigure('hall', { skins: { up: { house: 'hall-up' } } });
