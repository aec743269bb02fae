/*
 * Builds the full-screen hero page: a room with the hero between six equipment boxes at the top,
 * and a paper sheet with strength, values, buttons and the equipment list at the bottom. The sheet
 * has a fixed height, and the room takes whatever the screen leaves above it. A cover for choosing
 * which ornament to replace is built along with the page and lies over everything. All parts then
 * go to one component on the root, which also receives the presses; it is created last, so
 * closures may use it only after building.
 */
import { picture, prefab } from '../../../../engine/bundles';
import { BlockTouches } from '../../../../engine/input';
import { Node } from '../../../../engine/node';
import { pin } from '../../../../engine/screen';
import { tween } from '../../../../engine/tween';
import { Fill } from '../../../../engine/visuals/Shape';
import { EquipItem } from '../../../../items/equipment/panels/EquipItem';
import { HeroInfoPanel } from '../../../../items/hero/panels/HeroInfoPanel';
import { StarNode } from '../../../../items/hero/panels/StarNode';
import {
  card,
  closeButton,
  cover,
  Ink,
  icon,
  kitPicture,
  page,
  pressable,
  put,
  ribbon,
  rollingNumber,
  row,
  scrollList,
  sprite,
  text,
  textButton,
} from '../../../../ui/kit';
import { equipmentBox } from '../../families/equipmentBox';
import { fullScreenPanel } from '../../families/fullScreenPanel';
import { heroStand } from '../../families/heroStage';
import { pieceTile } from '../../families/pieceTile';
import { piece, rays } from '../../families/scenePanel';

/** Wider than any screen, because a stretched picture fades out at its edges. */
const WIDE = 2420;
/** Height of the paper sheet at the lower edge. */
const SHEET = 614;
/** Y of the line between wall and floor. */
const FLOOR = -227;

/**
 * Two columns at x ±274 and three rows 146 apart. `type` is the kind of equipment and `box` the
 * single place, so the four ornament boxes share a type and differ only in `box`. The cover for
 * replacing an ornament reads the same table, which keeps its boxes exactly over those of the
 * room.
 */
const BOXES = [
  { type: 'weapon', box: 'weapon', words: '武器', x: -274, y: 83 },
  { type: 'shild', box: 'shild', words: '防具', x: 274, y: 83 },
  { type: 'ornament', box: 'ornament_1', words: '饰品', x: -274, y: -63 },
  { type: 'ornament', box: 'ornament_2', words: '饰品', x: 274, y: -63 },
  { type: 'ornament', box: 'ornament_3', words: '饰品', x: -274, y: -209 },
  { type: 'ornament', box: 'ornament_4', words: '饰品', x: 274, y: -209 },
] as const;

const SPARKS = [
  { x: -146, y: 71, scale: 1.3 },
  { x: 148, y: 107, scale: 1 },
  { x: 166, y: -119, scale: 1.5 },
  { x: -164, y: -137, scale: 0.9 },
];

const art = (name: string) => picture('ui', `hero/${name}`);

/** Area above the sheet. Positions count from its middle. */
const upperPart = (root: Node) => pin(put(root, new Node('room', { width: 720 })), { top: 0, bottom: SHEET });

function room(root: Node): Node {
  const upper = upperPart(root);
  // The offsets make wall and floor meet at one line: the wall is 900 high with its middle 450
  // above FLOOR, so it ends there, and the floor's middle is 400 below FLOOR with a height of 800,
  // so it begins there. Change a height and its offset together.
  sprite(upper, art('wall'), { width: WIDE, height: 900, y: FLOOR + 450 });
  sprite(upper, art('seam'), { width: WIDE, height: 896, y: FLOOR + 448 }).mode = 'tiled';
  sprite(upper, art('floor'), { width: WIDE, height: 800, y: FLOOR - 400 });
  // Hangs on the root, not on the room. 200 of its 340 lie beyond the upper edge of the screen,
  // which leaves 140 in view.
  pin(sprite(root, art('eaves'), { width: 1440, height: 340 }).node, { top: -200 });
  return upper;
}

/**
 * Adds the scene from back to front: glow, window, beam, podium, hero, sparks. A part moved
 * earlier in this order falls behind the ones after it.
 */
function stage(upper: Node): void {
  const glow = sprite(upper, picture('ui', 'glow/halo'), { width: 800, height: 800, y: -19 }).node;
  glow.color = 0xffe9a0;
  piece(upper, 'hero/window', { y: -19 });
  piece(upper, 'hero/beam', { y: -137 });
  piece(upper, 'hero/podium', { y: -255 });
  heroStand(upper, { x: -22, y: -257, scale: 2.1 });
  // Takes `scale` out of the entry so that the sprite gets only the position; the scale is set
  // afterwards, reduced to 0.7 of the table's number, so 1.5 becomes 1.05.
  for (const { scale, ...at } of SPARKS) {
    const { node } = sprite(upper, picture('ui', 'glow/spark'), at);
    Object.assign(node, { color: 0xfff6d0, scale: scale * 0.7 });
  }
}

/**
 * One cell of the equipment list. The tile needs its press handler before the item exists, so the
 * handler looks up `item` only when it is tapped.
 */
const cellOf = () => {
  const { root, tile } = pieceTile('EquipItem', 112, () => item.onOpenWeaponUpgradePanel());
  const item = root.add(EquipItem, { tile });
  return root;
};

export default prefab(() => {
  const root = fullScreenPanel('HeroInfoPanel', 0x6b3d30);

  const upper = room(root);
  stage(upper);
  for (const { words, ...box } of BOXES) {
    equipmentBox(upper, box);
    text(upper, 'note', words, { x: box.x, y: box.y - 73, color: 0xffe9c4 }).outline = { color: 0x54303a, width: 3 };
  }
  const stars = row(upper, { y: 161, gap: 4 });
  // Receives a function that makes one star, so the row is empty until the component calls it.
  stars.add(StarNode, { starItem: () => star() });

  const title = pin(put(root, new Node('title', { width: 720, height: 160 })), { top: 0 });
  // `ribbon` returns the label; the ribbon itself is the parent of the label's node and has to be
  // moved in its place, or the words would slide off it.
  const name = ribbon(title, '豹豹妹').node.parent!;
  name.y = -27;
  const state = sprite(title, art('leaf'), { x: -272, y: -22, width: 124, height: 52 });
  text(state.node, 'note', '已出战', { y: 2, color: 0xffffff }).outline = { color: 0x2f6335, width: 3 };
  closeButton(title, { x: 304, y: 24 });

  const sheet = pin(put(root, new Node('sheet', { width: 720, height: SHEET })), { bottom: 0 });
  // 200 higher than the sheet and 100 lower in the middle: the upper edge stays at -100 + 407 =
  // 307, the sheet's own edge, and the surplus of 200 hangs below the screen.
  sprite(sheet, kitPicture('panel'), { width: 748, height: SHEET + 200, y: -100 });
  sprite(sheet, kitPicture('moss'), { x: -354, y: 297 }).node.scale = 0.9;
  // Lies across the sheet's upper edge, which is at 307. The whole area of 430 reacts to a tap,
  // the info mark beside the plaque included.
  const power = put(sheet, new Node('power', { width: 430, height: 88 }), { x: 27, y: 305 });
  pressable(power, () => panel.onClickHeroDescPanel());
  const plaque = sprite(power, art('gold'), { width: 376, height: 80, x: -27 }).node;
  icon(plaque, 'sword', 66, { x: -150 }).node.angle = 8;
  const fightPoint = rollingNumber(plaque, 'button', { x: 10, y: 3, size: 36 });
  fightPoint.changeTime = 0.4;
  piece(power, 'mark/info', { x: 153, y: 4, scale: 1.1 });

  const values = card(sheet, { width: 664, height: 76, y: 223 });
  const level = text(values, 'heading', '', { left: 24, y: 3, size: 28 });
  // `x` counts from the card's middle, but `left` from its left edge, so half the card's width,
  // 332, is added, and 34 more to clear the icon. For attack, x = -134 gives left = 232.
  const value = (shown: Parameters<typeof icon>[1], words: string, x: number) => {
    icon(values, shown, 50, { x, y: 3 });
    text(values, 'note', words, { left: x + 332 + 34, y: 19 });
    return text(values, 'heading', '', { left: x + 332 + 34, y: -10, size: 28 });
  };
  const attack = value('sword', '攻击', -134);
  const defence = value(picture('ui', 'mark/shield'), '防御', 36);
  const maxHp = value('heart', '生命', 192);

  textButton(sheet, '升 级', {
    name: 'mainButton',
    sprout: true,
    width: 484,
    x: -90,
    y: 123,
    press: () => panel.onClickUpgradePanel(),
  });
  textButton(sheet, '技 能', { glaze: 'sky', width: 170, x: 247, y: 123, press: () => panel.onClickSkillPanel() });
  const paper = page(sheet, { width: 676, height: 480, top: 246 });
  const emptyMark = icon(paper, 'sword', 150, { top: 70 }).node;
  emptyMark.opacity = 70;
  // The height makes the list end at the screen's edge: the paper starts 246 below the sheet's top
  // and the list 6 below that, so 614 - 252 = 362 remain. The paper itself is longer and runs off
  // the screen.
  const list = scrollList(paper, {
    item: cellOf,
    column: 5,
    spacing: 16,
    spacingX: 22,
    margin: 10,
    left: 14,
    width: 660,
    height: SHEET - 252,
    top: 6,
  });

  // Created after room, title and sheet so that it lies on top of them. `choose` has to run before
  // the component is added, because the component takes its results.
  const choice = cover(root, new Node('choice'));
  const { choiceButtons, choiceTile } = choose(choice);
  const panel = root.add(HeroInfoPanel, {
    fightPoint,
    attack,
    defence,
    maxHp,
    level,
    list,
    emptyMark,
    choice,
    choiceButtons,
    choiceTile,
  });
  return root;

  /** Asks which ornament the new one replaces: shows the worn ones and the new one above a dark cover. */
  function choose(over: Node) {
    const dark = cover(over, new Node('dark'));
    Object.assign(dark, { color: Ink.dim, opacity: 184 });
    dark.add(Fill);
    // Stops touches at the dark cover; without it a tap would reach the buttons of the page
    // behind.
    dark.add(BlockTouches);
    // Laid out like the room, so the x and y of the table mean the same spots here.
    const place = upperPart(over);
    Object.assign(rays(place, { size: 4.6, y: -79, seconds: 20 }), { color: 0xffe9a0, opacity: 170 });
    const { root: tileNode, tile } = pieceTile('new', 170);
    put(place, tileNode, { y: -79 });
    ribbon(place, '点击装备').node.parent!.y = -233;
    const buttons = put(place, new Node('boxes'));
    for (const { type, box, x, y } of BOXES) {
      // Weapon and shield have one box each and leave nothing to choose. The check also narrows
      // `box` to the four ornament boxes for the press handler.
      if (type !== 'ornament') continue;
      const node = equipmentBox(buttons, { type, box, x, y, press: () => panel.onSetEquipment(box) });
      const rim = sprite(node, picture('ui', 'glow/choice')).node;
      // Pulses the rim by 6 percent, 0.4 s out and 0.4 s back, without end.
      tween(rim).to(0.4, { scaleX: 1.06, scaleY: 1.06 }).to(0.4, { scaleX: 1, scaleY: 1 }).forever().start();
    }
    const cancel = put(place, new Node('cancel'), { y: -357 });
    sprite(cancel, kitPicture('close'));
    pressable(cancel, () => panel.onCloseSetEquipment());
    return { choiceButtons: buttons, choiceTile: tile };
  }
});

function star(): Node {
  const node = new Node('star', { width: 57, height: 57 });
  sprite(node, kitPicture('star/on'), { width: 57, height: 57 });
  return node;
}
