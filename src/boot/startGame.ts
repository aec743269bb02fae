// Starts the game, in the browser and in tests: `director.run(startGame)`. Only the host differs.
import font from 'virtual:font';
import { beginBundle, loadBundles } from '../engine/bundles';
import { director } from '../engine/director';
import { setFont } from '../engine/text/font';
// Registers the ad manager.
import '../platform/phone/vivo/MiniVivoSDKManager';
import { FIRST_BUNDLES } from './bundles';

const FIRST_SCENE = 'yinsistart_shu';

setFont(font);

/** `shown` is called when the first scene is loaded. */
export function startGame(shown?: () => void): void {
  loadBundles(FIRST_BUNDLES, () => director.loadScene(FIRST_SCENE, shown), startGame, beginBundle);
}
