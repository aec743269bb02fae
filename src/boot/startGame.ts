// The game from its first picture on, in the browser and in tests: `director.run(startGame)`. Only the host under it
// differs.
import font from 'virtual:font';
import { loadBundle } from '../engine/bundles';
import { director } from '../engine/director';
import { host } from '../engine/host/host';
import { setFont } from '../engine/text/font';
import './everyName';
import { FIRST_BUNDLES } from './bundles';

const FIRST_SCENE = 'yinsistart_shu';
const TRY_AGAIN_AFTER = 1000;

setFont(font);

/** `shown` is called when the first picture is there. */
export function startGame(shown?: () => void): void {
  load(FIRST_BUNDLES, () => director.loadScene(FIRST_SCENE, shown));
}

/** One after the other, as often as it takes. */
function load(bundles: readonly string[], done: () => void): void {
  const [next, ...rest] = bundles;
  if (!next) {
    done();
    return;
  }
  loadBundle(next, (error) => {
    if (error) host().after(TRY_AGAIN_AFTER, () => load(bundles, done));
    else load(rest, done);
  });
}
