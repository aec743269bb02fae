/*
 * Builds a room with ice in the ice land, otherwise snow.
 */
import { landOfStage } from '../../../../adventure/lands';
import { room } from '../../families/room';
import { ice, snow } from '../../rooms/sceneries';

export default room({ scenery: (stage) => (landOfStage(stage) === 'ice' ? ice : snow) });
