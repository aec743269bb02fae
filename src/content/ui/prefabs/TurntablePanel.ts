/*
 * Builds the full-screen wheel of fortune. The wheel node carries six fields made by `field`, and
 * everything fixed, such as the stand and the hub, is placed beside it on the root so that it does
 * not turn along. The logic component receives the wheel, the hub and the fields, and gets the
 * presses of both start buttons. Pieces are added back to front, and that order matters for the
 * cat.
 */
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { pin } from '../../../engine/screen';
import { TurntableField } from '../../../fight/panels/TurntableField';
import { TurntablePanel } from '../../../fight/panels/TurntablePanel';
import { closeButton, kitPicture, put, sprite, text, textButton } from '../../../ui/kit';
import { actor, fullPanel, latePiece, piece, rays } from '../families/scenePanel';

const FIELDS = 6;
const CAT = { x: -154, y: 284 };
const PILE = [
  { x: 0, y: 102 },
  { x: -16, y: 124 },
  { x: 17, y: 126 },
  { x: -31, y: 104 },
  { x: 31, y: 105 },
];

export default prefab(() => {
  const root = fullPanel({ strength: 0.8 });
  const glow = piece(root, 'glow/halo', { scale: 7 }).node;
  Object.assign(glow, { color: 0xfffbdc, opacity: 110 });
  rays(root, { size: 6.4 }).opacity = 128;
  const bubble = sprite(root, kitPicture('bubble'), { x: 123, y: 392, width: 420, height: 116 }).node;
  const contentLabel = text(bubble, 'body', '', { x: 10, y: 6, width: 360, size: 30 });

  latePiece(root, 'offer/wheel-stand');
  // The body goes in before the wheel and the paws after the hub, so the cat seems to hold the
  // wheel. Both use CAT and the same scale and angle; changing one alone would pull them apart.
  const cat = sprite(root, kitPicture('cat'), CAT).node;
  const wheel = put(root, new Node('wheel'));
  latePiece(wheel, 'offer/wheel');
  const fieldList = Array.from({ length: FIELDS }, (_, i) => field(wheel, i));
  const hub = latePiece(root, 'offer/wheel-hub').node;
  const paws = sprite(root, kitPicture('cat-paws'), CAT).node;
  for (const part of [cat, paws]) Object.assign(part, { scale: 1.25, angle: 8 });

  actor(root, 'npc_girl', { plays: 'idle', x: -238, y: -464, scale: 0.9 });
  actor(root, 'npc_girl', { plays: 'idle', x: 236, y: -464, scale: 0.9 }).node.scaleX = -0.9;
  // One handler for two buttons on the same spot. The logic gets them in separate lists, so it can
  // show the free one or the one for a video; the exit button goes with the latter.
  const press = () => logic.onPressedStart();
  const free = textButton(root, '开 始', { width: 340, y: -408, sprout: true, press });
  const forVideo = textButton(root, '开 始', { width: 340, y: -408, glaze: 'violet', press });
  const exit = pin(closeButton(root).node, { top: 8, right: 8 });
  const logic = root.add(TurntablePanel, {
    contentLabel,
    wheel,
    hub,
    fieldList,
    videoNodes: [forVideo.node, exit],
    freeNodes: [free.node],
  });
  return root;
});

/**
 * Everything in a field sits above the middle of the wheel, so turning its root moves it around
 * the rim: place 0 stays on top, place 2 is turned by -120 degrees.
 */
function field(wheel: Node, place: number): TurntableField {
  const root = put(wheel, new Node('field'));
  root.angle = (-360 / FIELDS) * place;
  const glow = piece(root, 'glow/halo', { y: 140, scale: 2.6 }).node;
  // Sprites without a picture, placed in a heap for TurntableField to fill.
  const pile = PILE.map((at) => sprite(root, undefined, at));
  // The last field stands out with a larger amount in another style.
  const isGreat = place === FIELDS - 1;
  const amountLabel = text(root, isGreat ? 'critical' : 'hit', '', { y: 188, size: isGreat ? 42 : 36 });
  return root.add(TurntableField, { pile, amountLabel, glow, iconBox: 56 });
}
