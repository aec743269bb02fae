// The game from its first picture on, in the browser and in tests: the host under it is the only difference.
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

/** Needs a host. Runs again at every restart. */
export function startGame(): void {
  setFont(font);
  director.run(openFirstScene);
}

function openFirstScene(): void {
  loadBundle('start', (error) => {
    if (error) host().after(TRY_AGAIN_AFTER, openFirstScene);
    else director.loadScene(FIRST_SCENE);
  });
}
