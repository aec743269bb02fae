// The statue under which a bird sleeps that makes one thing out of others.
import { buildingFigure } from '../families/buildingFigure';

export default buildingFigure('statue', { skins: { up: { house: 'statue-up' } } });
