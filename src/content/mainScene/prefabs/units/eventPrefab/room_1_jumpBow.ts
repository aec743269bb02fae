/*
 * Builds the weight-lifting event by handing its figure and the JumpBow game to roomGame.
 */
import { JumpBow } from '../../../../../base/scene/events/JumpBow';
import { prefab } from '../../../../../engine/bundles';
import { roomGame } from '../../../families/roomGame';
import data from '../../../figures/jumpBow';

export default prefab(() => roomGame('room_1_jumpBow', data, JumpBow));
