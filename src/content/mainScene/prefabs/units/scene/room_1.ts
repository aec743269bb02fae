// The first village: terraces between the tree of life and a lake. The guide refers to the seats of the tree, the first
// hut, the research building and the hero's house by number, so keep their positions.
import { UnitRoomAddtionalMgr } from '../../../../../base/scene/events/UnitRoomAddtionalMgr';
import { UnitRoomEventMgr } from '../../../../../base/scene/events/UnitRoomEventMgr';
import { SceneRoomMgr } from '../../../../../base/scene/SceneRoomMgr';
import { RoomFolk } from '../../../../../base/scene/view/RoomFolk';
import { prefab } from '../../../../../engine/bundles';
import { Node } from '../../../../../engine/node';
import { Fill } from '../../../../../engine/visuals/Shape';
import { put, sprite } from '../../../../../ui/kit';
import { standing } from '../../../families/bubble';

export const SEATS: Record<string, readonly [x: number, y: number]> = {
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

/** Paths on which the folk walk. */
const PATHS = [
  [
    [0, 220],
    [2, 150],
    [96, 100],
    [92, 44],
    [-2, 0],
  ],
  [
    [-64, -190],
    [-88, -290],
    [-88, -390],
    [-76, -510],
  ],
  [
    [-30, -70],
    [-110, -10],
    [-186, 24],
  ],
  [
    [0, -10],
    [120, -46],
    [200, -36],
  ],
  [
    [-60, -200],
    [40, -260],
    [110, -260],
  ],
  [
    [-76, -550],
    [-60, -670],
    [-44, -810],
  ],
  [
    [0, 220],
    [-100, 270],
    [-210, 320],
  ],
  [
    [-68, -180],
    [-140, -164],
    [-170, -156],
  ],
  [
    [-76, -450],
    [40, -426],
    [100, -470],
    [180, -476],
  ],
  [
    [0, 220],
    [120, 270],
    [210, 310],
  ],
  [
    [-90, -300],
    [-170, -336],
    [-200, -330],
  ],
  [
    [-2, 10],
    [-30, -80],
    [-64, -190],
  ],
  [
    [-70, -590],
    [-200, -636],
    [-300, -614],
  ],
  [
    [238, -40],
    [290, -100],
    [330, -130],
  ],
  [
    [-76, -510],
    [-140, -516],
    [-160, -506],
  ],
].map((way) => way.map(([x = 0, y = 0]) => ({ x, y })));

const POSTS = [
  [110, 100],
  [-120, 90],
  [-106, -200],
  [-34, -280],
  [-116, -570],
  [-10, -650],
] as const;

/** High enough for the camera to reach all targets of the guide, even on the tallest phone. */
const LAND = { width: 1000, height: 2100 };
/**
 * Height of the sky above and the wood below the land. Lets the player drag the lowest houses above the buttons and
 * above their own panels.
 */
const EDGE_HEIGHT = 200;
/** Overlap of sky and wood with the land; hides the seam. */
const OVERLAP = 8;
const SKY = 0x5fbccb;
/** Height of the ferns in the foreground, above the HUD's lower bar. */
const NEAR = 76;

function walker(): Node {
  const root = new Node('folk');
  standing(root, 'figure', 'folk/folk');
  root.scale = 0.6;
  return root;
}

export default prefab(() => {
  const root = new Node('room_1', { width: LAND.width, height: LAND.height + 2 * EDGE_HEIGHT });
  const beyond = { width: LAND.width, height: EDGE_HEIGHT + OVERLAP };
  const sky = put(root, new Node('sky', beyond), { top: 0 });
  sky.color = SKY;
  sky.add(Fill);
  const ground = sprite(root, undefined, { ...LAND, name: 'ground' });
  const end = sprite(root, undefined, { ...beyond, bottom: 0, name: 'end' });
  const addtional = put(root, new Node('Addtional')).add(UnitRoomAddtionalMgr);
  const unitsNode = put(root, new Node('units'));
  const near = sprite(root, undefined, { width: 1000, height: 160, bottom: NEAR, name: 'near' });
  const tipsNode = put(root, new Node('tips'));
  const events = put(root, new Node('Event')).add(UnitRoomEventMgr);
  const seats = put(root, new Node('seats'));
  for (const [name, [x, y]] of Object.entries(SEATS)) put(seats, new Node(name), { x, y });
  const posts = POSTS.map(([x, y]) => {
    const post = standing(unitsNode, 'post', 'tip/post');
    return Object.assign(post, { x, y, zIndex: -y, scale: 0.9 });
  });
  unitsNode.add(RoomFolk, { folkPrefab: walker, ways: PATHS, posts });
  root.add(SceneRoomMgr, { layers: { ground, near, end }, unitsNode, tipsNode, events, addtional, seats });
  return root;
});
