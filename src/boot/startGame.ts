// The game from its first picture on, in the browser and in tests: `director.run(startGame)`. Only the host under it
// differs.
import font from 'virtual:font';
import { beginBundle, loadBundles } from '../engine/bundles';
import { director } from '../engine/director';
import { setFont } from '../engine/text/font';
// The ad manager registers itself.
import '../platform/phone/vivo/MiniVivoSDKManager';
import { FIRST_BUNDLES } from './bundles';

const FIRST_SCENE = 'yinsistart_shu';

setFont(font);

/** `shown` is called when the first picture is there. */
export function startGame(shown?: () => void): void {
  loadBundles(FIRST_BUNDLES, () => director.loadScene(FIRST_SCENE, shown), startGame, beginBundle);
}
