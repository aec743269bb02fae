/*
 * Builds the full-screen chest panel: the vault at the back, the controls over it, and a separate
 * layer where the loot appears. Draw buttons, arrows and the mask forward their presses to
 * TreasureBoxPanel, which also gets the player for the chest clips. ChestLoot sits on the loot
 * node and receives the vault's mouth as the start of the flight, along with the glow, the name,
 * the purse and the bag. The controls share one group, so they can be switched apart from the
 * loot, the flash and the mask.
 */
import { ChestLoot } from '../../../../activities/chests/ChestLoot';
import { TreasureBoxPanel } from '../../../../activities/chests/TreasureBoxPanel';
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { pin } from '../../../../engine/screen';
import { Fill } from '../../../../engine/visuals/Shape';
import { Button } from '../../../../engine/widgets/Button';
import { ClipPlayer } from '../../../../engine/widgets/ClipPlayer';
import { badge, closeButton, cover, icon, kitPicture, pressable, put, ribbon, sprite, text } from '../../../../ui/kit';
import { freeButton, keyButton } from '../../families/chestButtons';
import { chestClips } from '../../families/chestClips';
import { fullScreenPanel, gemPurse, roundBox } from '../../families/fullScreenPanel';
import { latePiece, rays } from '../../families/scenePanel';
import { vault } from '../../families/vault';

/** Height of the area with buttons and texts, from the screen's lower edge. */
const LOW = 340;
const EPIC = '（10连抽至少包含一个 <color=#f0b8ff><size=30>史诗</size></color> 物品）';

export default prefab(() => {
  const root = fullScreenPanel('TreasureBoxPanel', 0x2d5f59);
  const { mouth, look } = vault(root, LOW);
  const group = cover(root, new Node('switchBtnGroup'));
  const top = pin(put(group, new Node('top', { width: 720, height: 230 })), { top: 0 });
  ribbon(top, '远古宝箱').node.parent!.y = 8;
  text(top, 'wallet', '可开出道具或装备', { y: -70 });
  closeButton(top, { x: 304, y: 59 });
  const middle = pin(put(group, new Node('middle', { width: 720 })), { top: 0, bottom: LOW });
  // Builds one arrow. The side both places and mirrors it: -1 gives x = -296 and a flipped
  // picture, 1 gives x = 296 unflipped. Both arrows call changeChest without a direction.
  const arrow = (name: string, side: -1 | 1) => {
    const node = put(middle, new Node(name), { x: 296 * side, y: -90 });
    latePiece(node, 'vault/chest/arrow').node.scaleX = side;
    pressable(node, () => panel.changeChest());
    return node;
  };
  const low = pin(put(group, new Node('low', { width: 720, height: LOW })), { bottom: 0 });
  const note = roundBox(low, 0x14243a, 26, { width: 600, height: 62, top: 0 });
  note.opacity = 150;
  text(low, 'body', EPIC, { y: 139, color: 0xfff7e4, rich: true });
  // The three buttons fill the 720 units exactly: 28 to 240, 252 to 452 and 464 to 692, with gaps
  // of 12 and a margin of 28 at both ends. Changing one width means moving its neighbours.
  const free = freeButton(low, { glaze: 'violet', width: 212, left: 28, y: -40, press: () => panel.openFreeBox() });
  const single = keyButton(low, '抽 1 次', {
    glaze: 'leaf',
    width: 200,
    left: 252,
    y: -40,
    press: () => panel.openSingleBox(),
  });
  // Created before the button for ten draws, so it comes earlier among the children of low, and
  // handed to that button afterwards.
  const sprout = sprite(low, kitPicture('sprout'), { x: 276, y: 35 }).node;
  const ten = keyButton(low, '抽 10 次', {
    glaze: 'honey',
    width: 228,
    left: 464,
    y: -40,
    press: () => panel.openContinuityBox(),
  });

  ten.sprout = sprout;

  // Pinned to the same bounds as middle, so the loot is laid out in the area above the buttons. It
  // hangs on the root and not on the group, which keeps it visible when the controls are hidden.
  const show = pin(put(root, new Node('show', { width: 720 })), { top: 0, bottom: LOW });
  const list = put(show, new Node('itemList'));
  const glory = put(list, new Node('glory', { active: false }));
  rays(glory, { size: 2.6, seconds: 20 }).color = 0xffe38a;
  sprite(glory, picture('ui', 'glow/choice'));
  const nameLabel = text(list, 'wallet', '', { y: -74, size: 32 });
  nameLabel.node.active = false;
  const flash = cover(root, new Node('flash'));
  flash.color = 0xfffbe8;
  flash.add(Fill);

  // Purse and bag start inactive and belong to the root, outside the group of controls; ChestLoot
  // gets both.
  const kept = pin(put(root, new Node('kept', { width: 720, height: 200 })), { top: 0 });
  const purse = gemPurse(kept, { left: 24, y: 48 });
  const bag = put(kept, new Node('bag', { active: false }), { x: -300, y: -30 });
  icon(bag, 'bag', 80);
  purse.node.active = false;

  // Added after the layers above and inactive at first. While it is active, a press anywhere on it
  // goes to onPressedAnimMask.
  const animMask = cover(root, new Node('animMask', { active: false }));
  animMask.add(Button, { press: () => panel.onPressedAnimMask() });
  const itemList = list.add(ChestLoot, {
    flightStart: mouth.node,
    bestItemGlow: glory,
    nameLabel,
    purse: purse.node,
    gems: purse.amount,
    bag,
  });
  // The order left, right matters: the badges below are mapped from this array, so arrowRedPoints
  // has the left arrow's badge at index 0.
  const arrows = [arrow('arrowLeft', -1), arrow('arrowRight', 1)] as const;
  const panel = root.add(TreasureBoxPanel, {
    animation: root.add(ClipPlayer, { clips: chestClips }),
    background: look,
    itemList,
    switchBtnGroup: group,
    animMask,
    arrowLeft: arrows[0],
    arrowRight: arrows[1],
    arrowRedPoints: arrows.map((node) => badge(node)),
    freeButton: free,
    singleButton: single,
    continuityButton: ten,
  });
  return root;
});
