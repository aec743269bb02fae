/*
 * Builds a room that has the forest scenery at every stage.
 */
import { room } from '../../families/room';
import { forest } from '../../rooms/sceneries';

export default room({ scenery: forest });
