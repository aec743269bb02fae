/*
 * Builds the choice of a new ability during a fight: a cat with a speech bubble, a ribbon, a space
 * for the cards and a button that draws new ones. Children added later lie above earlier ones, so
 * the order of the calls decides what covers what. The component at the end gets the nodes and
 * fills in texts and cards.
 */
import { Utils } from '../../../core/Utils';
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { pin } from '../../../engine/screen';
import { quadInOut, tween } from '../../../engine/tween';
import { BattleTcoPanel } from '../../../fight/panels/BattleTcoPanel';
import { kitPicture, pressable, put, ribbon, row, sprite, text } from '../../../ui/kit';
import { beam, extendTouch, fullPanel, piece, refreshButton, shade } from '../families/scenePanel';
import { upgradeCard } from '../families/upgradeCard';

export default prefab(() => {
  const root = fullPanel();
  beam(root);
  shade(root, 'bottom', 480);

  const heldTip = pin(row(root, { name: 'heldTip', gap: 4 }), { top: 130 });
  text(heldTip, 'wallet', '当前持有能力', { size: 25 });
  text(heldTip, 'wallet', '（点击可放大查看）', { size: 22, color: 0xc9d8e8 });
  // Opens the list of held abilities through another root model. If that model isn't there, the
  // press does nothing.
  pressable(heldTip, () => Utils.getRootModel('BattleTcoList')?.openBattleTcoHavePanel());

  const cat = { x: -212, y: 340 };
  // The cat comes in two pictures at the same place and scale. The body goes behind bubble and
  // ribbon, the paws are added after them and seem to hold the ribbon.
  sprite(root, kitPicture('cat'), cat).node.scale = 1.16;
  const contentNode = sprite(root, kitPicture('bubble'), { x: 112, y: 360, width: 430, height: 130 }).node;
  const said = put(contentNode, new Node('said'), { x: 10, y: 6 });
  const contentLabel = text(said, 'heading', '', { y: 20 });
  const dialogTip = text(said, 'note', '', { y: -24, size: 25 });
  // `ribbon` returns the label; moving its parent takes the ribbon along with the words.
  const title = ribbon(root, '猫的祝福').node.parent!;
  Object.assign(title, { y: 222, scale: 1.2 });
  sprite(root, kitPicture('cat-paws'), cat).node.scale = 1.16;

  // Added first, because it moves behind the cards and the button.
  const tipNode = put(root, new Node('paw'), { x: -182, y: -400 });
  // The swing moves this inner picture, so the component can place `tipNode` without disturbing
  // the tween.
  const paw = piece(tipNode, 'card/paw').node;
  paw.angle = 8;
  tween(paw).by(0.45, { y: 14 }, quadInOut).by(0.45, { y: -14 }, quadInOut).forever().start();

  // Stays empty here; the component gets it together with the factory of the cards.
  const itemListPanel = put(root, new Node('cards', { width: 664, height: 440 }), { y: -104 });
  const refresh = refreshButton(root, -457, () => logic.onPressedRefresh());
  extendTouch(text(refresh.node, 'wallet', '（一定包含稀有能力）', { size: 25, color: 0xffe9a8, y: -80 }).node);

  const logic = root.add(BattleTcoPanel, {
    itemListPanel,
    itemPrefab: upgradeCard,
    contentNode,
    contentLabel,
    btnRefresh: refresh.node,
    tipNode,
    dialogTip,
    videoIcon: refresh.iconSprite.node,
    heldTip,
  });
  return root;
});
