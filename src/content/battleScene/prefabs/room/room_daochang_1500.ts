/*
 * Builds a room that has the swamp scenery at every stage.
 */
import { room } from '../../families/room';
import { swamp } from '../../rooms/sceneries';

export default room({ scenery: swamp });
