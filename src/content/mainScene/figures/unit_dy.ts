// A fisher's hut on the lake.
import { buildingFigure } from '../families/building';

export default buildingFigure('fisher', { skins: { up: { house: 'fisher-up' } } });
