// The first village: steps of land between the tree of life and a lake. The guide points at the tree, the first hut, the
// research place and the hero's house by numbers, so these seats stay where they are.
import { SceneRoomMgr } from '../../../../../base/scene/SceneRoomMgr';
import { prefab } from '../../../../../engine/bundles';
import { Node } from '../../../../../engine/node';
import { put, sprite } from '../../../../../ui/kit';

const SEATS: Record<string, readonly [x: number, y: number]> = {
  seat_tree: [0, 275],
  seat_ore_1: [-255, 345],
  seat_key: [255, 340],
  seat_bird: [0, 70],
  seat_technology: [155, -245],
  seat_after: [25, -380],
  seat_wood_1: [-211.6, -132.6],
  seat_wood_2: [-366, -36],
  seat_wood_3: [-184, 48],
  seat_wood_4: [-392, -210],
  seat_wood_5: [-228, -312],
  seat_wood_6: [-384, -404],
  seat_wood_7: [-378, 136],
  seat_wood_8: [-196, -488],
  seat_wood_9: [-354, -596],
  seat_wood_10: [-232, -838],
  seat_room_1: [238, -18],
  seat_room_2: [394, 110],
  seat_room_3: [372, -136],
  seat_room_4: [386, -322],
  seat_room_5: [222, -456],
  seat_room_6: [384, -544],
  seat_fish_1: [112, -722],
  seat_fish_2: [338, -756],
  seat_fish_3: [190, -890],
};

/** On the highest phone the camera must still reach what the guide points at. */
const SIZE = { width: 1000, height: 2100 };

export default prefab(() => {
  const root = new Node('room_1', SIZE);
  const ground = sprite(root, undefined, { ...SIZE, name: 'ground' });
  const unitsNode = put(root, new Node('units'));
  const near = sprite(root, undefined, { width: 1000, height: 160, bottom: 0, name: 'near' });
  const seats = put(root, new Node('seats'));
  for (const [name, [x, y]] of Object.entries(SEATS)) put(seats, new Node(name), { x, y });
  root.add(SceneRoomMgr, { layers: { ground, near }, unitsNode, seats });
  return root;
});
