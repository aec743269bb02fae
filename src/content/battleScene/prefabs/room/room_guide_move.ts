/*
 * Builds a room that has the morning scenery at every stage.
 */
import { room } from '../../families/room';
import { morning } from '../../rooms/sceneries';

export default room({ scenery: morning });
