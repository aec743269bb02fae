import { BeatClothes } from '../../../../../base/scene/events/BeatClothes';
import { prefab } from '../../../../../engine/bundles';
import { bar } from '../../../../../ui/kit';
import { roomGame } from '../../../families/roomGame';
import data from '../../../figures/beatClothes';

export default prefab(() => {
  const root = roomGame('room_1_beatClothes', data, BeatClothes);
  const game = root.need(BeatClothes);
  // A child of the first bar, so that both show and hide together.
  game.cacheBar = bar(game.pregressBar.node, { fill: 'leaf', width: 160, y: 44 }).bar;
  return root;
});
