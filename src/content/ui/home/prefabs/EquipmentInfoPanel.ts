/*
 * Builds the popup that shows one piece of equipment: a head card with tile, name, level and
 * description, then a card of attributes and a row of buttons. The nodes come first, and the
 * component that runs the popup is added to the root last, because it takes the finished labels,
 * tile and buttons. The buttons call back into it through closures over `panel`, which has no
 * value until that last step, so a press must not fire while the factory runs.
 */
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { Fill } from '../../../../engine/visuals/Shape';
import { Layout } from '../../../../engine/widgets/Layout';
import { EquipmentInfoPanel } from '../../../../items/equipment/panels/EquipmentInfoPanel';
import { SoundDefine } from '../../../../tables/common/SoundDefine';
import { card, popup, put, row, sprite, text, textButton } from '../../../../ui/kit';
import { attributeList } from '../../families/attributes';
import { pieceTile } from '../../families/pieceTile';
import { rays } from '../../families/scenePanel';

const WIDTH = 568;

export default prefab(() => {
  const { root, frame, title } = popup({ title: '装 备', height: 780 });
  const head = card(frame, { width: WIDTH, height: 196, y: 212 });
  const side = sprite(head, picture('ui', 'equip/side'), { width: 180, height: 189, x: -194, y: 3 }).node;
  side.opacity = 120;
  Object.assign(rays(head, { size: 1.3, x: -194, y: 4, seconds: 20 }), { color: 0xfff7dc, opacity: 200 });
  const { root: tileNode, tile } = pieceTile('piece', 136);
  put(head, tileNode, { x: -194, y: 4 });
  const name = row(head, { left: 202, top: 26, gap: 18 });
  const equipmentTitle = text(name, 'heading');
  // Has a height but no width of its own; the Layout added below pads the level text by 14
  // horizontally.
  const chip = put(name, new Node('level', { height: 36 }));
  chip.color = 0xe3f0fc;
  chip.add(Fill, { radius: 13 });
  const equipmentLevel = text(chip, 'note', '', { color: 0x265783 });
  chip.add(Layout, { padX: 14 });
  const equipmentDesc = text(head, 'body', '', { left: 202, top: 76, width: 344, size: 24 });
  equipmentDesc.lineHeight = 34;

  const attributes = attributeList(card(frame, { width: WIDTH, height: 260, y: -32 }));
  const buttons = row(frame, { y: -252 });
  const btnEquip = textButton(buttons, '装 备', {
    name: 'wear',
    glaze: 'sky',
    sound: SoundDefine.EQUIP_EQUIP,
    press: () => panel.onEquipment(),
  });
  const btnUnequip = textButton(buttons, '卸 下', {
    glaze: 'sky',
    sound: SoundDefine.EQUIP_UNEQUIP,
    press: () => panel.unEquipment(),
  });
  const btnUpgrade = textButton(buttons, '强 化', { sprout: true, width: 326, press: () => panel.openUpgradePanel() });
  // Equip and unequip are passed as buttons, but upgrade only as its node, so the component can't
  // reach the upgrade label through this field.
  const panel = root.add(EquipmentInfoPanel, {
    panelTitel: title!,
    tile,
    equipmentBg: side,
    equipmentTitle,
    equipmentLevel,
    equipmentDesc,
    attributes,
    btnEquip,
    btnUnequip,
    btnUpgrade: btnUpgrade.node,
  });
  return root;
});
