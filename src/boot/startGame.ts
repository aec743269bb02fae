// The game from its first picture on, in the browser and in tests: `director.run(startGame)`. Only the host under it
// differs.
import font from 'virtual:font';
import { loadBundle } from '../engine/bundles';
import { director } from '../engine/director';
import { host } from '../engine/host/host';
import { setFont } from '../engine/text/font';
import '../data/data.names';
import '../platform/platform.names';
import '../ui/ui.names';
import './boot.names';
import './bundles';

const FIRST_SCENE = 'yinsistart_shu';
const TRY_AGAIN_AFTER = 1000;

setFont(font);

export function startGame(): void {
  loadBundle('start', (error) => {
    if (error) host().after(TRY_AGAIN_AFTER, startGame);
    else director.loadScene(FIRST_SCENE);
  });
}
