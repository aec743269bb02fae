/*
 * Builds the full-screen event in which a cat offers two gifts. The backdrop, bubble, cat and
 * onlookers are put in first, then `gift` makes one item for each entry of GIFTS and returns its
 * logic component. The dialog logic receives these components in the same order, along with the
 * cat, the label and the exit button. A press on a gift goes to that gift's own component.
 */
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { pin } from '../../../engine/screen';
import { sineInOut, tween } from '../../../engine/tween';
import { Fill } from '../../../engine/visuals/Shape';
import { SpecialEventDialogItem } from '../../../fight/panels/SpecialEventDialogItem';
import { SpecialEventsDialog } from '../../../fight/panels/SpecialEventsDialog';
import { closeButton, put, SoundButton, sprite, text } from '../../../ui/kit';
import { offerCat } from '../families/catOffer';
import { actor, beam, fullPanel, latePiece, shade } from '../families/scenePanel';
import { videoMark } from '../families/upgradeCard';

/** Gifts to choose from; `color` is the background of the content. */
const GIFTS = [
  { x: -170, color: 0xe6f9cc },
  { x: 170, color: 0xffd3c8 },
];
/**
 * A negative scale mirrors the figure.
 */
const FOLK = [
  { x: -98, y: -528, scale: 0.84 },
  { x: 6, y: -510, scale: 0.9 },
  { x: 110, y: -532, scale: -0.84 },
];

export default prefab(() => {
  const root = fullPanel();
  beam(root, 2.53);
  shade(root, 'bottom', 480);
  const bubble = latePiece(root, 'offer/bubble', { y: 392 }).node;
  const contentLabel = text(bubble, 'body', '', { y: 20, width: 560, size: 34 });
  const cat = offerCat(root, { y: 36, scale: 2.1 });
  for (const { scale, ...at } of FOLK) {
    // The actor is made with the positive size, and then only its width takes the sign: -0.84
    // becomes scale 0.84 with scaleX -0.84.
    actor(root, 'npc_girl', { plays: 'idle', ...at, scale: Math.abs(scale) }).node.scaleX = scale;
  }
  const itemList = GIFTS.map((look, i) => gift(root, look, i));
  const exitBtn = pin(closeButton(root).node, { top: 8, right: 8 });
  root.add(SpecialEventsDialog, { cat, contentLabel, itemList, exitBtn });
  return root;
});

/**
 * `root` keeps the place and the touch area, while `shown` holds the pictures and does the moving.
 * The turns 3, -6 and 3 add up to zero, so the gift ends upright. A round lasts 3.4 seconds for
 * both: 0.6 + 0.4 + 2.4 for place 0 and 1.8 + 0.4 + 1.2 for place 1, which keeps them 1.2 seconds
 * apart.
 */
function gift(parent: Node, { x, color }: (typeof GIFTS)[number], place: number): SpecialEventDialogItem {
  const root = put(parent, new Node('gift', { width: 280, height: 356 }), { x, y: -190 });
  const shown = put(root, new Node('shown'));
  latePiece(shown, 'offer/gift');
  const disc = put(shown, new Node('disc', { width: 148, height: 148 }), { y: 26 });
  disc.color = color;
  // Half of the 148 wide node, which makes it a circle.
  disc.add(Fill, { radius: 74 });
  const iconSprite = sprite(disc);
  const descLabel = text(shown, 'body', '', { width: 220, y: -104, size: 29, rich: true });
  const videoNode = videoMark(shown, -204, () => logic.onPressedItem());
  root.add(SoundButton, {
    sound: '',
    // The video mark calls the same method, so both ways of pressing have the same effect.
    press: () => logic.onPressedItem(),
    look: ({ pressed }) => {
      shown.scale = pressed ? 0.96 : 1;
    },
  });
  // The gifts wobble in turn.
  tween(shown)
    .delay(0.6 + place * 1.2)
    .by(0.1, { angle: 3 }, sineInOut)
    .by(0.2, { angle: -6 }, sineInOut)
    .by(0.1, { angle: 3 }, sineInOut)
    .delay(1.2 * (GIFTS.length - place))
    .forever()
    .start();
  const logic: SpecialEventDialogItem = root.add(SpecialEventDialogItem, {
    iconSprite,
    iconBox: 116,
    descLabel,
    videoNode,
  });
  return logic;
}
