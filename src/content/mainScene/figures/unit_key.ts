// The workshop.
import { buildingFigure } from '../families/building';

export default buildingFigure('smithy', { skins: { up: { house: 'smithy-up' } } });
