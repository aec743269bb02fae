/*
 * Builds the popup in which a piece of equipment gains XP from crystals. The forge scene with its
 * hammer clip is at the top, the XP bar and attributes are in the middle, and two alternatives
 * share the lower part: the crystal list with its buttons, and a tip that leads to the mine. The
 * factory builds both and hands them to the component on the root, together with the function that
 * makes one crystal cell. Taps run through closures to that component or to the cell's own item,
 * and both exist only once the building is done.
 */
import { picture, prefab } from '../../../../engine/bundles';
import type { Clip } from '../../../../engine/clip';
import { Node } from '../../../../engine/node';
import { quadIn, quadOut } from '../../../../engine/tween';
import { ClipPlayer } from '../../../../engine/widgets/ClipPlayer';
import { Layout } from '../../../../engine/widgets/Layout';
import { EquipmentNewUpgradePanel } from '../../../../items/equipment/panels/EquipmentNewUpgradePanel';
import { EquipXpItem } from '../../../../items/equipment/panels/EquipXpItem';
import { EquipXpProgressBar } from '../../../../items/equipment/panels/EquipXpProgressBar';
import {
  card,
  kitPicture,
  page,
  popup,
  pressable,
  put,
  scrollArea,
  sprite,
  text,
  textButton,
} from '../../../../ui/kit';
import { attributeList, TIGHT } from '../../families/attributes';
import { pill, qualitySlot } from '../../families/itemTile';
import { piece, rays } from '../../families/scenePanel';

const BAR = { width: 608, height: 46 };
const CRYSTAL = { width: 112, height: 190 };

/**
 * Three hammer strokes in half a second, one every 1/6 s. Stroke 1 starts at 0.167, is raised to
 * -40 at 0.247 and strikes at 0.317, the moment the piece is squashed to 0.86; the piece is back
 * in shape at 0.333. The last one ends at 2/6 + 0.166 = 0.499, just inside the length of 0.5, so a
 * longer stroke needs a longer clip. The track keys are the names of nodes below the forge, which
 * holds the ClipPlayer; rename both together.
 */
const forging: Clip = {
  length: 0.5,
  tracks: {
    hammer: {
      angle: [0, 1, 2].flatMap((stroke) => [
        [stroke / 6, 0, quadOut] as const,
        [stroke / 6 + 0.08, -40, quadIn] as const,
        [stroke / 6 + 0.15, 34] as const,
      ]),
    },
    'piece/picture': {
      scaleY: [0, 1, 2].flatMap((stroke) => [
        [stroke / 6 + 0.12, 1] as const,
        [stroke / 6 + 0.15, 0.86] as const,
        [stroke / 6 + 0.166, 1] as const,
      ]),
    },
  },
};

/** A kind of crystal. A tap selects one more. */
const crystal = () => {
  // The cell is 190 high for a tile of 112: the tile is moved up by 26, which leaves room below it
  // for the chip with the selected number.
  const root = new Node('EquipXpItem', CRYSTAL);
  const tile = put(root, new Node('tile', { width: CRYSTAL.width, height: CRYSTAL.width }), { y: 26 });
  const face = put(tile, new Node('face', { width: 120, height: 120 }));
  // The slot is laid out at 120 units and shrunk to the tile, 112 / 120 or about 0.93. Everything
  // put on `face`, the minus mark and the chip included, shrinks with it.
  face.scale = CRYSTAL.width / 120;
  const { qualitySprite, iconSprite } = qualitySlot(face);
  // An empty node that draws nothing. It stands for the unselected state, as the item takes one
  // node for each of the two states.
  const unactiveSprite = put(face, new Node('idle'));
  const activeSprite = put(face, new Node('picked'));
  sprite(activeSprite, picture('ui', 'glow/choice'));
  const { amountLabel: bagLabel } = pill(face);
  pressable(tile, () => item.onClickAddItemNum());
  const minus = put(activeSprite, new Node('minus'), { x: 50, y: 48 });
  piece(minus, 'mark/minus');
  pressable(minus, () => item.onClickSubItemNum());
  // Keeps the touch from also pressing the tile, which would select the crystal again.
  minus.on('TOUCH_START', (event) => event.stop(), minus);
  const chip = sprite(activeSprite, picture('ui', 'hero/leaf'), { width: 80, height: 52, y: -98 }).node;
  const numLabel = text(chip, 'smallButton', '', { y: 2, size: 28, outline: 0x2f6335 });
  const item = root.add(EquipXpItem, {
    qualitySprite,
    iconSprite,
    unactiveSprite,
    activeSprite,
    numLabel,
    bagLabel,
  });
  return root;
};

export default prefab(() => {
  const { root, frame } = popup({ title: '强 化', width: 672, height: 1030 });
  const forge = sprite(frame, picture('ui', 'equip/forge'), { y: 314 }).node;
  Object.assign(rays(forge, { size: 2.4, x: -150, y: 20, seconds: 20 }), { color: 0xffe9a0, opacity: 130 });
  piece(forge, 'equip/anvil', { x: -150, y: -83 });
  const iconSprite = sprite(put(forge, new Node('piece'), { x: -150, y: 20 }));
  const smith = piece(forge, 'folk/smith', { x: 6, y: -103, scale: 1.12 }).node;
  // Multiplies instead of assigning -1, so that the figure is mirrored but keeps its scale of
  // 1.12.
  smith.scaleX *= -1;
  // The clip turns this outer node while the picture inside keeps its own angle of 40. The two add
  // up: at the raised key of -40 the picture stands at 0, at the strike of 34 it stands at 74.
  const hammer = put(forge, new Node('hammer'), { x: -30, y: -62 });
  piece(hammer, 'equip/hammer', { scale: 1.3 }).node.angle = 40;
  const levelLabel = text(forge, 'critical', '', { left: 356, y: 56, size: 42 });
  const addXpLabel = text(forge, 'smallButton', '', { left: 358, y: -6, size: 34, color: 0xc4ec88, outline: 0x2f6335 });
  const animation = forge.add(ClipPlayer, { clips: { forging } });

  const track = sprite(frame, kitPicture('bar/track'), { ...BAR, y: 150 }).node;
  // Makes one of the two strips inside the track. The strip is 8 smaller than the track, which
  // leaves a rim of 4 all round, and is anchored at its left end: x = -304 + 4 = -300. A change of
  // width therefore moves only the right end.
  const part = (shown: string) => {
    const { node } = sprite(track, kitPicture(`bar/${shown}`), { width: BAR.width - 8, height: BAR.height - 8 });
    node.anchorX = 0;
    node.x = -BAR.width / 2 + 4;
    return node;
  };
  // Added before the 'leaf' strip, so it lies beneath it and shows only where it is longer.
  const cacheSprite = part('tail');
  const barSprite = part('leaf');
  // The maximum of 600 is the full width given to both strips in `part`; change the two together
  // or a full bar won't fit the track.
  const EquipXpBar = track.add(EquipXpProgressBar, {
    barSprite,
    cacheSprite,
    maxBarValue: BAR.width - 8,
    least: 36,
  });
  const xpLabel = text(track, 'wallet', '', { size: 26 });
  const attributes = attributeList(card(frame, { width: 608, height: 152, y: 37 }), TIGHT);

  // Groups the crystal page with its two buttons, so that one switch shows or hides them all. The
  // mine tip is outside this group, directly on the frame, because it takes the same place.
  const itemNode = put(frame, new Node('crystals'));
  const paper = page(itemNode, { width: 608, height: 268, y: -189 });
  const hint = text(paper, 'body', '选择晶石提升武器等级', { top: 18 });
  const { scroll: scrollView, content } = scrollArea(paper, { width: 588, height: 204, y: -26, horizontal: true });
  content.add(Layout, { gapX: 29, padX: 16 });
  const selectionButtons = [
    textButton(itemNode, '撤 销', { glaze: 'sky', width: 230, x: -189, y: -399, press: () => panel.onResetExpItem() }),
    textButton(itemNode, '确 认', { sprout: true, width: 366, x: 121, y: -399, press: () => panel.onSubmitExpItem() }),
  ];

  const gotoOreTip = page(frame, { width: 608, height: 268, y: -240 });
  piece(gotoOreTip, 'equip/mine', { x: -172, y: -34 });
  text(gotoOreTip, 'heading', '矿洞', { x: -172, y: -76, size: 28 });
  text(gotoOreTip, 'heading', '你没有任何晶石', { x: 112, y: 92, size: 30 });
  text(gotoOreTip, 'body', '请前往矿洞进行采集', { x: 112, y: 54, size: 24 });
  text(gotoOreTip, 'body', '挖取晶石强化装备', { x: 112, y: 20, size: 24 });
  textButton(gotoOreTip, '前 往', { width: 260, x: 112, y: -62, press: () => panel.onGoto() });

  // `crystal` is passed as a function and not called here, so the popup starts with an empty list
  // and the component can make as many cells as it needs.
  const panel = root.add(EquipmentNewUpgradePanel, {
    iconSprite,
    levelLabel,
    addXpLabel,
    xpLabel,
    EquipXpBar,
    attributes,
    scrollView,
    EquipXpItem: crystal,
    itemNode,
    hint,
    gotoOreTip,
    selectionButtons,
    animation,
  });
  return root;
});
