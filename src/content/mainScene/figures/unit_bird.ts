// The bird's statue, where items are combined.
import { buildingFigure } from '../families/buildingFigure';

export default buildingFigure('statue', { skins: { up: { house: 'statue-up' } } });
