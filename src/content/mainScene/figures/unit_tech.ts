// Research building.
import { buildingFigure } from '../families/buildingFigure';

/**
 * Adds no bones or motions; the skin just swaps the house picture.
 */
export default buildingFigure('tech', { skins: { up: { house: 'tech-up' } } });
