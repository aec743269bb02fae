// Shows a simulated ad above everything else, including the input mask, and pauses the game until it ends.
import { getAsset } from '../../engine/bundles';
import { director } from '../../engine/director';
import { eachRun } from '../../engine/run';
import { TOP_ZINDEX } from '../../ui/layers';
import { Advert, type Ending } from './Advert';

/** Number of visible ads; two may overlap. */
let open = 0;
/** Game speed before the first ad, restored after the last. */
let speed = 1;

eachRun(() => {
  open = 0;
});

export function showAdvert(name: 'SplashAdvert' | 'VideoAdvert', onEnd: (ending: Ending | 'error') => void): void {
  const advert = getAsset('start', `prefabs/${name}`, 'prefab')?.().get(Advert);
  if (!advert) {
    onEnd('error');
    return;
  }
  const { node } = advert;
  // Pause the game, as a real phone does.
  if (open++ === 0) speed = director.speed;
  director.speed = 0;
  advert.end = (ending) => {
    if (--open === 0) director.speed = speed;
    node.destroy();
    onEnd(ending);
  };
  node.zIndex = TOP_ZINDEX + 1;
  director.root.attach(node);
  director.persist(node);
}
