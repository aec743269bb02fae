// Panel of a cat's offer during a run: the cat speaks, and what she offers stands on a lit pedestal.
import { Node } from '../../../engine/node';
import { sineInOut, tween } from '../../../engine/tween';
import { OfferCat } from '../../../fight/panels/OfferCat';
import {
  card,
  kitPicture,
  type Place,
  type PopupOptions,
  pressable,
  put,
  row,
  sprite,
  text,
  textButton,
} from '../../../ui/kit';
import { actor, beam, latePiece, rays, type Standing, standingPopup } from './scenePanel';

/** Height of the offered thing above the frame's upper edge. */
const FLOATS_AT = 264;
/** Size of the offered thing. */
const THING = 290;

interface OfferLook {
  confirm: string;
  press: () => void;
}

/** Offer of a single thing, which the player can take or refuse. A tap on the thing takes it. */
export function catOffer({ confirm, press }: OfferLook) {
  const stage = offerStage({ title: ' ', close: false });
  const { root, body, behind, panel, title } = stage;
  const light = put(behind, new Node('light'), { y: FLOATS_AT });
  const thing = put(behind, new Node('thing', { width: THING, height: THING }), { y: FLOATS_AT });
  // Guarded, because the offer appears in the middle of a fight, and may start a video.
  pressable(thing, press).isGuarded = true;
  const bgSprite = sprite(thing);
  bgSprite.node.angle = 8;
  const iconSprite = sprite(thing);
  tween(thing).by(1.2, { y: 12 }, sineInOut).by(1.2, { y: -12 }, sineInOut).forever().start();

  const paper = card(body, { width: 552, height: 152 });
  const descLabel = text(paper, 'body', '', { width: 510 });
  const buttons = row(body, { gap: 14 });
  const exit = textButton(buttons, '放弃', { glaze: 'sky', width: 252, press: () => panel.close() });
  const forVideo = textButton(buttons, confirm, { glaze: 'violet', width: 286, press });
  const forNothing = textButton(buttons, confirm, { width: 320, sprout: true, press });
  const parts = {
    ...stage.said,
    nameLabel: title!,
    descLabel,
    iconSprite,
    bgSprite,
    iconBox: THING,
    bgBox: 240,
    videoNodes: [exit.node, forVideo.node],
    freeNodes: [forNothing.node],
  };
  return { root, paper, light, parts };
}

/** Frame for the player's answer, with a lit pedestal above it. */
export function offerStage(options: PopupOptions = {}): Standing & { said: ReturnType<typeof catSays> } {
  const stage = standingPopup({ width: 648, gap: 12, ...options }, -516);
  beam(stage.root, 1.97).zIndex = -2;
  rays(stage.behind, { size: 5.4, y: FLOATS_AT }).opacity = 150;
  latePiece(stage.behind, 'offer/pedestal', { y: 74 });
  return { ...stage, said: catSays(stage.root) };
}

function catSays(root: Node) {
  const cat = offerCat(root, { x: -236, y: 330, scale: 1.4 });
  const bubble = sprite(root, kitPicture('bubble'), { x: 104, y: 436, width: 430, height: 116 }).node;
  const contentLabel = text(bubble, 'body', '', { x: 10, y: 6, width: 380, size: 30 });
  return { cat, contentLabel };
}

export function offerCat(parent: Node, at: Place & { scale: number }): OfferCat {
  const figure = actor(parent, 'cat', { plays: 'idle', ...at });
  return figure.node.add(OfferCat, { figure });
}
