/*
 * Builds a room that has the snow scenery at every stage.
 */
import { room } from '../../families/room';
import { snow } from '../../rooms/sceneries';

export default room({ scenery: snow });
