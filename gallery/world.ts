// The game's managers and content without its way through the scenes: here every panel and figure can be shown at once.
// Nothing is saved, so that the player's own game on this machine stays as it is.
import font from 'virtual:font';
import '../src/boot/bundles';
import '../src/boot/everyName';
import { managers } from '../src/boot/managers';
import { pendingLoads } from '../src/engine/answers';
import { loadBundle, loadLater } from '../src/engine/bundles';
import { director } from '../src/engine/director';
import { BrowserHost } from '../src/engine/host/browser';
import { setHost } from '../src/engine/host/host';
import { MemoryStore } from '../src/engine/host/MemoryStore';
import { log } from '../src/engine/log';
import type { Node } from '../src/engine/node';
import { setFont } from '../src/engine/text/font';
import { usePretendPhone } from '../src/platform/pretend/usePretendPhone';
import { become } from './samples/parts/samplePlayer';

const BUNDLES = Object.keys(import.meta.glob('../src/content/*/index.ts')).map((path) => path.split('/').at(-2)!);
/** Would lead the player into a scene. */
const LEFT_OUT = ['Login'];
const LONGEST_FRAME = 0.1;

let staff: Node[] = [];
let arePicturesThere = () => true;

class GalleryHost extends BrowserHost {
  override readonly store = new MemoryStore();
}

export const world = {
  /** Stands still for a picture; what is on the screen is still drawn. */
  isStill: false,

  async start(): Promise<void> {
    log.sink = ({ level }, parts) => console[level](...parts);
    document.fonts.add(await new FontFace(font.family, `url(${font.url})`, { weight: '100 900' }).load());
    setFont(font);
    const host = new GalleryHost(document.querySelector('canvas')!);
    setHost(host);
    arePicturesThere = () => canShowAll(host);
    usePretendPhone({ rewardVideo: 'finish' });
    director.run(() => {});

    let last = performance.now();
    const frame = (now: number) => {
      requestAnimationFrame(frame);
      const seconds = Math.min((now - last) / 1000, LONGEST_FRAME);
      last = now;
      if (!world.isStill) director.frame(seconds);
      host.renderer.draw(director.root);
    };
    requestAnimationFrame(frame);

    await load('start');
    staff = managers().filter(({ name }) => !LEFT_OUT.includes(name));
    director.root.attachAll(staff);
    await Promise.all(BUNDLES.map(load));
    await new Promise<void>((done) => loadLater('ui', done));
    await world.pass(0.2);
    world.isStill = false;
  },

  /** Lets time pass at once, then stands still. Loads and pictures are waited for, so that it looks the same each time. */
  async pass(seconds: number): Promise<void> {
    world.isStill = true;
    for (let frame = 0; frame < seconds * 60; frame++) {
      director.frame(1 / 60);
      await Promise.all(pendingLoads());
      while (!arePicturesThere()) await new Promise(requestAnimationFrame);
    }
  },

  /** Takes away what was shown, and nothing of the game's own. The next one can pay usual prices. */
  clear(): void {
    for (const node of [...director.root.children]) if (!staff.includes(node)) node.destroy();
    become();
  },
};

/** A panel whose pictures are not there yet waits for them unseen. */
function canShowAll(host: GalleryHost): boolean {
  const unseen = director.root.children.filter(({ opacity }) => opacity === 0);
  for (const node of unseen) node.opacity = 255;
  const canShow = host.canShow(director.root);
  for (const node of unseen) node.opacity = 0;
  return canShow;
}

function load(bundle: string): Promise<void> {
  return new Promise((done) => loadBundle(bundle, () => done()));
}
