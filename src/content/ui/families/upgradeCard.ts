// Card of an upgrade: picture, name and description.
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { Fill } from '../../../engine/visuals/Shape';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { BattleTcoItem } from '../../../fight/panels/BattleTcoItem';
import { put, SoundButton, smallButton, sprite, text } from '../../../ui/kit';
import { cardIn, cardOut, cardPicked } from './choiceClips';
import { extendTouch, piece, rays } from './scenePanel';

/**
 * Colour of the inner disc in `damageMark`, inside the darker rim.
 */
const DISC = 0x54404d;
/** The card is 212 x 440. Its touch area extends to the next card, and as far below. */
export const CARD = { width: 226, height: 468 };

/**
 * The name, description and level texts and the icon start empty, and `BattleTcoItem` is handed
 * the nodes it needs to fill them. The order of `put` calls is also the stacking order: rays at
 * the back, the card's face next, the flash on top.
 */
export const upgradeCard = prefab(() => {
  const root = new Node('BattleTcoItem', CARD);
  const light = rays(root, { size: 3.1, y: 70 });
  light.opacity = 150;
  const infoPanel = put(root, new Node('info'));
  const bgSprite = piece(infoPanel, 'card/red');
  const rare = piece(infoPanel, 'card/rare').node;
  extendTouch(rare);
  const iconSprite = sprite(infoPanel, undefined, { y: 114 });
  const nameLabel = text(infoPanel, 'heading', '', { width: 186, height: 46, y: 0, color: 0xffffff });
  nameLabel.outline = { color: 0x3a2a35, width: 4 };
  const descLabel = text(infoPanel, 'body', '', { width: 164, y: -88, size: 25, rich: true });
  const level = levelStrip(infoPanel, -158);
  const tagListPanel = put(infoPanel, new Node('tags'), { x: 70, y: 182 });
  // `button` is declared further down. That works because the arrow reads it only when the video
  // button is pressed, by which time the card is complete.
  const videoNode = videoMark(infoPanel, -226, () => button.click());
  // Covers the card's face but starts with opacity 0, so it is unseen until something raises its
  // opacity.
  const flash = put(root, new Node('flash', { width: 203, height: 428 }));
  flash.opacity = 0;
  flash.add(Fill, { radius: 30 });

  const button = root.add(SoundButton, {
    sound: '',
    // Shrinks only the card's face. The root keeps its size, so the touch area does not change
    // under the finger, and the rays and the flash keep theirs too.
    look: ({ pressed }) => {
      infoPanel.scale = pressed ? 0.96 : 1;
    },
  });
  const animation = root.add(ClipPlayer, {
    clips: {
      BattleTcoPanel_skillcard_in: cardIn,
      BattleTcoPanel_skillcard_close: cardOut,
      BattleTcoPanel_skillcard_click: cardPicked,
    },
  });
  // `...level` passes `levelNode`, `oldLevel` and `newLevel`, so the keys returned by `levelStrip`
  // must match the field names here. `tagTempNode` gets the function `damageMark` itself, not a
  // finished node.
  root.add(BattleTcoItem, {
    button,
    infoPanel,
    iconSprite,
    bgSprite,
    nameLabel,
    descLabel,
    animation,
    ...level,
    tagListPanel,
    tagTempNode: damageMark,
    rareEffects: [light, rare],
    videoNode,
  });
  return root;
});

/** Video button on the lower edge of a card. Pressing it presses the card. */
export function videoMark(parent: Node, y: number, press: () => void): Node {
  const look = { name: 'video', glaze: 'violet', width: 196, y } as const;
  const { node } = smallButton(parent, '看视频', { ...look, isGuarded: true, press });
  // Keeps the touch from pressing the card a second time.
  node.on('TOUCH_START', (event) => event.stop(), node);
  return node;
}

/**
 * Returns its parts under the names that `upgradeCard` spreads into its component. Both labels
 * start empty, with the old level left of the arrow and the new one, in bold, right of it.
 */
export function levelStrip(parent: Node, y: number) {
  const levelNode = put(parent, new Node('level', { width: 160, height: 36 }), { y });
  levelNode.color = 0xf2e2c0;
  levelNode.add(Fill, { radius: 18 });
  piece(levelNode, 'card/arrow', { x: 2, scale: 0.8 });
  const oldLevel = text(levelNode, 'note', '', { x: -46 });
  const newLevel = text(levelNode, 'note', '', { x: 47 });
  newLevel.bold = true;
  return { levelNode, oldLevel, newLevel };
}

/**
 * A disc of 60 with a well of 52 on it leaves a rim 4 wide. Each radius is half the width, which
 * makes the shapes round.
 */
export function damageMark(parent: Node) {
  const disc = put(parent, new Node('tag', { width: 60, height: 60 }));
  disc.color = 0x3a2a35;
  disc.add(Fill, { radius: 30 });
  const well = put(disc, new Node('well', { width: 52, height: 52 }));
  well.color = DISC;
  well.add(Fill, { radius: 26 });
  // The caller gets the empty sprite on top, ready for a picture, and not the disc that holds it.
  return sprite(disc);
}
