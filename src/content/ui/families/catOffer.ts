// A cat's offer over the field: she says it, the thing floats in her light, and the frame below tells what it is.
import { load } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { sineInOut, tween } from '../../../engine/tween';
import type { Label } from '../../../engine/visuals/Label';
import type { Sprite } from '../../../engine/visuals/Sprite';
import { card, kitPicture, type Place, put, row, sprite, text, textButton } from '../../../ui/kit';
import { actor, beam, rays, standingPopup } from './overFight';

/** Above the frame's edge. */
const FLOATS_AT = 264;

interface OfferLook {
  confirm: string;
  press: () => void;
}

export function catOffer({ confirm, press }: OfferLook) {
  const panel = standingPopup({ title: ' ', width: 648, gap: 12, close: false }, -516);
  const { root, body, behind } = panel;
  beam(root, 1.97).zIndex = -2;
  const contentLabel = catSays(root, 'idle_tianshi');

  rays(behind, { size: 5.4, y: FLOATS_AT }).opacity = 150;
  latePiece(behind, 'pedestal', { y: 74 });
  const light = put(behind, new Node('light'), { y: FLOATS_AT });
  const thing = put(behind, new Node('thing'), { y: FLOATS_AT });
  const bgSprite = sprite(thing);
  bgSprite.node.angle = 8;
  const iconSprite = sprite(thing);
  tween(thing).by(1.2, { y: 12 }, sineInOut).by(1.2, { y: -12 }, sineInOut).forever().start();

  const paper = card(body, { width: 552, height: 152 });
  const descLabel = text(paper, 'body', '', { width: 440, height: 76, y: 30 });
  const buttons = row(body, { gap: 14 });
  const exit = textButton(buttons, '放弃', { glaze: 'sky', width: 252, press: () => panel.panel.close() });
  const forVideo = textButton(buttons, confirm, { glaze: 'violet', width: 286, press });
  const forNothing = textButton(buttons, confirm, { width: 320, sprout: true, press });
  const parts = {
    contentLabel,
    nameLabel: panel.title!,
    descLabel,
    iconSprite,
    bgSprite,
    iconBox: 290,
    bgBox: 240,
    videoNodes: [exit.node, forVideo.node],
    freeNodes: [forNothing.node],
  };
  return { root, paper, light, parts };
}

/** She sits at the left, her words beside her. */
export function catSays(root: Node, plays: string): Label {
  actor(root, 'cat', { plays, x: -236, y: 330, scale: 1.4 });
  const bubble = sprite(root, kitPicture('bubble'), { x: 104, y: 436, width: 430, height: 116 }).node;
  return text(bubble, 'body', '', { x: 10, y: 6, width: 370, height: 80, size: 31 });
}

/** A large picture that is fetched and drawn only when a cat has come with an offer. */
export function latePiece(parent: Node, name: string, at: Place = {}): Sprite {
  const shown = sprite(parent, undefined, { name, ...at });
  load(shown, 'ui', 'offer', 'layers', (_, pictures) => {
    const found = pictures?.get(name);
    if (!found) return;
    Object.assign(shown.node, { anchorX: found.anchorX, anchorY: found.anchorY });
    shown.picture = found;
  });
  return shown;
}
