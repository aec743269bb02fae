import { BeatClothes } from '../../../../../base/scene/events/BeatClothes';
import { prefab } from '../../../../../engine/bundles';
import { roomGame } from '../../../families/roomGame';
import data from '../../../figures/beatClothes';

export default prefab(() => roomGame('room_1_beatClothes', data, BeatClothes));
