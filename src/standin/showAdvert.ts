// Puts an advert over everything, the game's input mask included, until it ends.
import { director } from '../engine/director';
import type { Node } from '../engine/node';
import { TOP_ZINDEX } from '../ui/layers';
import { splashAdvert, videoAdvert } from './adverts';

/** As the phone calls it: watched to the end, or left early. */
export type Ending = 'finish' | 'cancel';
export type OnEnd = (ending: Ending) => void;

const ADVERTS = { splash: splashAdvert, video: videoAdvert };

export function showAdvert(kind: keyof typeof ADVERTS, onEnd: OnEnd): void {
  const node: Node = ADVERTS[kind]((ending) => {
    node.destroy();
    onEnd(ending);
  });
  node.zIndex = TOP_ZINDEX + 1;
  director.root.attach(node);
  director.persist(node);
}
