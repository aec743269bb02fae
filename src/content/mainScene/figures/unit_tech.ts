// Where the folk research.
import { buildingFigure } from '../families/building';

export default buildingFigure('tech', { skins: { up: { house: 'tech-up' } } });
