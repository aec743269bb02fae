/*
 * Builds the popup for choosing a piece of equipment: a wooden rack with a scrolling grid of
 * tiles, a text for an empty rack and a button to put the piece on. The list makes its tiles with
 * `cellOf`, and the button calls the panel's component, which also gets the title, the list and
 * the empty text.
 */
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { EquipmentChangePanel } from '../../../../items/equipment/panels/EquipmentChangePanel';
import { EquipmentNewItem } from '../../../../items/equipment/panels/EquipmentNewItem';
import { SoundDefine } from '../../../../tables/common/SoundDefine';
import { popup, put, scrollList, sprite, text, textButton } from '../../../../ui/kit';
import { pieceTile } from '../../families/pieceTile';
import { piece } from '../../families/scenePanel';

const RACK = { width: 576, height: 366 };
const SHELF = 142;
const TILE = 118;

const cellOf = () => {
  // `item` is assigned a few lines below; the arrow reads it only on a press.
  const { root, face, tile } = pieceTile('EquipmentNewItem', TILE, () => item.onClick());
  const selectTipNode = put(face, new Node('chosen'));
  sprite(selectTipNode, picture('ui', 'glow/choice'));
  piece(selectTipNode, 'mark/check', { x: 50, y: 48 });
  const item = root.add(EquipmentNewItem, { tile, selectTipNode });
  return root;
};

export default prefab(() => {
  const { root, frame, title } = popup({ title: '装备选择', height: 610 });
  const behind = new Node('behind');
  // Index 0 puts this node behind the frame's other children, so the figure seems to stand behind
  // the popup.
  frame.attach(behind, 0);
  piece(behind, 'folk/stand', { x: -210, y: 293, scale: 1.15 });
  const rack = sprite(frame, picture('ui', 'equip/rack'), { ...RACK, y: 50 }).node;
  // Background in the wood's colour, into which the list's ends fade.
  const wood = put(rack, new Node('wood', RACK));
  wood.color = 0x7b4a34;
  // The row spacing of 142 - 118 = 24 makes each row exactly one shelf high. Four tiles and three
  // gaps of 23 take 541 of the list's width of 550.
  const list = scrollList(wood, {
    item: cellOf,
    column: 4,
    spacing: SHELF - TILE,
    spacingX: 23,
    margin: 14,
    left: 17,
    width: RACK.width - 26,
    height: RACK.height - 16,
  });
  // Part of the list's content, so the shelves scroll with the tiles; `zIndex` -1 keeps them
  // behind.
  const planks = sprite(list.content, picture('ui', 'equip/plank'));
  planks.mode = 'tiled';
  Object.assign(planks.node, { anchorY: 1, y: -6, zIndex: -1 });
  const follow = () => {
    // Rounds up to whole shelves and never less than the rack's height. A content height of 500
    // gives 4 shelves, or 568; an empty list still gets 3, or 426.
    planks.node.height = SHELF * Math.ceil(Math.max(list.content.height, RACK.height) / SHELF);
  };
  list.content.on('SIZE_CHANGED', follow, planks.node);
  // Sets the height once at the start, before the content has changed size.
  follow();
  const { node: emptyNode } = text(rack, 'heading', '还没有可装备的物品', { y: -28, size: 32, color: 0xf2d3a4 });
  const { node: wearButton } = textButton(frame, '装 备', {
    sprout: true,
    sound: SoundDefine.EQUIP_EQUIP,
    y: -201,
    press: () => panel.clickEquipment(),
  });
  const panel = root.add(EquipmentChangePanel, { titleLabel: title!, list, wearButton, emptyNode });
  return root;
});
