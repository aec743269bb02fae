/*
 * Builds the full-screen synthesis scene: a night room with a bird and three bowls above, and a
 * paper sheet with two buttons and the item list below. The room stretches between the screen's
 * top and the sheet, while the sheet keeps its height at the bottom. The helpers create the nodes,
 * and `stage` gathers the ones the logic needs into an object that is spread into
 * `ItemSynthesisPanel`. Taps travel the other way through arrow functions that read `panel` when
 * pressed, since it is assigned near the end.
 */
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { pin } from '../../../../engine/screen';
import { Fill, Shape } from '../../../../engine/visuals/Shape';
import { ClipPlayer } from '../../../../engine/widgets/ClipPlayer';
import { ItemSynthesisPanel } from '../../../../items/synthesis/panels/ItemSynthesisPanel';
import { SynthesisSlot } from '../../../../items/synthesis/panels/SynthesisSlot';
import { iconCell } from '../../../../ui/icons/IconCell';
import {
  closeButton,
  icon,
  kitPicture,
  page,
  pressable,
  put,
  scrollList,
  sprite,
  text,
  textButton,
} from '../../../../ui/kit';
import { DragonboneAnimation } from '../../../../ui/visual/DragonboneAnimation';
import { benchClips, slotClips, slotGroupClips } from '../../families/craftingClips';
import { fullScreenPanel } from '../../families/fullScreenPanel';
import { piece, rays } from '../../families/scenePanel';
import { synthesisBird } from '../../families/synthesisBird';

/** Larger than any screen in both directions. */
const BEYOND = 2600;
const Night = { leaves: 0x1f3268, hills: 0x356f86, floor: 0x4f9f98 };
/** Height of the paper sheet at the lower edge; the buttons lie on its upper edge. */
const SHEET = 590;
/** Y of the bird's feet, from the middle of the area above the sheet. */
const FEET = -91;

/**
 * The order gives the index passed to `onPressedSlot` and the order of `slotList`. Positions count
 * from the stage node, so the middle bowl's origin lies at -186 - 91 = -277 in the room.
 */
const BOWLS = [
  { x: -212, y: -152 },
  { x: 0, y: -186 },
  { x: 212, y: -152 },
];
/** From the lower edge of the picture to the upper edge of the item in it. */
const BOWL = { width: 160, height: 162, anchorY: 60 / 162 };
const LIST = { width: 668, column: 5 };
/** Scale of the list's tiles, which are 120 wide by default. */
const SCALE = 110 / 120;
/**
 * The gaps shrink with the tiles so that five fit: 5 * 110 + 4 * 21.1 + 2 * 11 is about 656,
 * within the list's 660.
 */
const GAPS = { spacingX: 23 * SCALE, spacing: 20 * SCALE, margin: 12 * SCALE, marginX: 12 * SCALE };

const art = (name: string) => picture('ui', `shrine/${name}`);

/**
 * With the anchor at the upper edge, `top` is where the colour begins, and it runs down from there
 * past the screen's lower edge.
 */
function strip(parent: Node, color: number, top: number): void {
  const node = put(parent, new Node('strip', { width: BEYOND, height: BEYOND, anchorY: 1 }), { y: top });
  node.color = color;
  node.add(Fill);
}

/** Night background. The picture is as wide as a phone; plain colours continue it on wider screens. */
function night(room: Node): void {
  // Order matters: the floor is laid over the hills, which leaves a band of hills 46 high, from
  // -85 to -131. The picture then covers the middle of both.
  strip(room, Night.hills, -85);
  strip(room, Night.floor, -131);
  sprite(room, art('hollow'), { y: 25 });
}

/** The whole bowl takes the taps for the item in it. */
function bowl(parent: Node, at: (typeof BOWLS)[number], i: number, press: () => void): SynthesisSlot {
  const node = put(parent, new Node(`slot${i}`, BOWL), at);
  pressable(node, press);
  piece(node, 'shrine/free', { name: 'free', y: 44 });
  piece(node, 'shrine/bowl', { name: 'bowl' });
  piece(node, 'shrine/light', { name: 'light' });
  const holder = put(node, new Node('holder'), { y: 42 });
  // Without this the item lying in the bowl could catch the tap meant for the bowl.
  holder.touchable = false;
  // The argument is evaluated first, so the clip player is on the node before the slot component
  // is added.
  return node.add(SynthesisSlot, { holder, animation: node.add(ClipPlayer, { clips: slotClips }) });
}

/**
 * Stands at the bird's feet, so the shadow, stone, bird and bowls move together when `FEET`
 * changes. `pressBowl` receives the bowl's index in `BOWLS`.
 */
function stage(room: Node, pressBowl: (index: number) => void) {
  const node = put(room, new Node('stage'), { y: FEET });
  const shadow = put(node, new Node('shadow'), { y: -92 }).add(Shape);
  shadow.draw({ kind: 'ellipse', x: 0, y: 0, radiusX: 250, radiusY: 46, fill: Night.leaves, fillAlpha: 0.3 });
  piece(node, 'shrine/stone', { y: 6 });
  const armatureDisplay = synthesisBird(node, { plays: 'idle' });
  const group = node.attach(new Node('slots'));
  return {
    slotList: BOWLS.map((at, i) => bowl(group, at, i, () => pressBowl(i))),
    slotsAnim: group.add(ClipPlayer, { clips: slotGroupClips }),
    birdAnimNode: armatureDisplay.node.add(DragonboneAnimation, { armatureDisplay }),
  };
}

export default prefab(() => {
  const root = fullScreenPanel('ItemSynthesisPanel', Night.leaves);

  // Pinned at both ends, so its height follows the screen: a screen 1280 high gives a room of 690.
  // Children are placed from its middle.
  const room = pin(put(root, new Node('room', { width: 720 })), { top: 0, bottom: SHEET });
  night(room);
  // Starts invisible and sits almost level with the middle bowl's origin (-275 against -277). Halo
  // and rays share this parent, so they can be shown as one.
  const shine = put(room, new Node('shine'), { y: -275 });
  shine.opacity = 0;
  const glow = sprite(shine, picture('ui', 'glow/halo'), { width: 1100, height: 1100 }).node;
  glow.color = 0xb9f5d8;
  rays(shine, { size: 9, seconds: 20 }).color = 0xfff3c0;
  // The arrow delays reading `panel`, which is still unassigned here; passing the method itself
  // would throw.
  const figures = stage(room, (index) => panel.onPressedSlot(index));

  const low = pin(put(root, new Node('low', { width: 720, height: SHEET })), { bottom: 0 });
  // Clips move this node, while its parent stays pinned to the screen's edge.
  const sheet = put(low, new Node('sheet', { width: 720, height: SHEET }));
  // Starts 52 below the sheet's top so the buttons straddle the paper's edge, and reaches 52 + 790
  // - 590 = 252 below the sheet, so no gap opens there when the sheet is moved up a little.
  sprite(sheet, kitPicture('panel'), { width: 748, height: SHEET + 200, top: 52 });
  sprite(sheet, kitPicture('moss'), { x: 348, top: -10 }).node.angle = -90;
  // The two buttons fill the 720 width with equal margins: 28 + 200, a gap of 12, then 240 + 452 =
  // 692, which leaves 28.
  textButton(sheet, '配 方', { glaze: 'sky', width: 200, left: 28, top: 0, press: () => panel.openFormulaListPanel() });
  textButton(sheet, '合 成', {
    name: 'mainButton',
    sprout: true,
    width: 452,
    left: 240,
    top: 0,
    press: () => panel.onPressedSynthesis(),
  });
  text(sheet, 'note', '（合成材料可以在矿场和战斗中获得）', { top: 116, color: 0x6b4a3a });
  const goods = page(sheet, { width: LIST.width, height: SHEET, top: 154 });
  const emptyMark = put(goods, new Node('empty'), { y: 26 });
  icon(emptyMark, 'ore', 120, { y: 40 }).node.opacity = 70;
  text(emptyMark, 'note', '紫晶用来强化装备，不能放进碗里', { y: -50, color: 0x6b4a3a });
  text(emptyMark, 'note', '带上镐子去采矿，更容易挖到合成材料', { y: -86, color: 0x6b4a3a });
  // The page runs off the sheet's lower edge but the list must not: it ends at 154 + 4 + 428 =
  // 586, just above 590.
  const listPanel = scrollList(goods, {
    item: () => iconCell(120 * SCALE),
    width: LIST.width - 8,
    height: SHEET - 162,
    top: 4,
    column: LIST.column,
    ...GAPS,
  });

  const corner = pin(put(root, new Node('corner', { width: 720, height: 112 })), { top: 0 });
  const close = closeButton(corner, { x: 304, y: 0 });
  const panelAnim = root.add(ClipPlayer, { clips: benchClips });
  const panel = root.add(ItemSynthesisPanel, {
    ...figures,
    uiList: [close.node],
    panelAnim,
    listPanel,
    emptyMark,
  });
  return root;
});
