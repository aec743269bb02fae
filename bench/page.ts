// Shows a single scene of `scenes/`: /bench/?scene=kinds
import { director } from '../src/engine/director';
import { BrowserHost } from '../src/engine/host/browser';
import { setHost } from '../src/engine/host/host';
import { log } from '../src/engine/log';
import type { Node } from '../src/engine/node';
import { page } from '../src/engine/page';
import { screen } from '../src/engine/screen';

declare global {
  interface Window {
    /** Access for scripts that control the page, such as `run.ts`. */
    game: {
      host: BrowserHost;
      director: typeof director;
      log: typeof log;
      page: typeof page;
      screen: typeof screen;
      ready: boolean;
    };
  }
}

/**
 * The glob gives one loading function per file, so only the scene that is asked for gets loaded.
 */
const scenes = import.meta.glob<{ default: () => Promise<Node[]> }>('./scenes/*.ts');
const name = new URLSearchParams(location.search).get('scene') ?? 'kinds';

// Set before the host is made, so that lines logged during the start reach the console too.
log.sink = (line) => console[line.level](line.text);
const host = new BrowserHost(document.querySelector('canvas')!);
setHost(host);
window.game = { host, director, log, page, screen, ready: false };
director.run(() => {
  // With an unknown name the whole chain is skipped: the page stays without a scene and `ready`
  // stays false.
  void scenes[`./scenes/${name}.ts`]?.().then(async (scene) => {
    director.root.attachAll(await scene.default());
    // Set only after the scene is attached, because `run.ts` waits for it before it looks at
    // frames.
    window.game.ready = true;
  });
});
host.play();
