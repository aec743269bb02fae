import { landOfStage } from '../../../../adventure/lands';
import { room } from '../../families/room';
import { forest, ice, snow, swamp } from '../../rooms/sceneries';

const SCENERIES = { forest, swamp, snow, ice };

/** Also the room of the altar, with which each stage begins: it lies in the land of the stage. */
export default room({ scenery: (stage) => SCENERIES[landOfStage(stage)] });
