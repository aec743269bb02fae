/*
 * Builds a room that has the ice scenery at every stage.
 */
import { room } from '../../families/room';
import { ice } from '../../rooms/sceneries';

export default room({ scenery: ice });
