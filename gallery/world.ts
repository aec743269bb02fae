// The game's managers and content without scenes, so that any panel or figure can be shown at once. Uses a save in
// memory, to leave the player's own on this machine untouched.
import font from 'virtual:font';
import '../src/boot/bundles';
import '../src/boot/registerNames';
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
import { setPlayer } from './samples/parts/samplePlayer';

const BUNDLES = Object.keys(import.meta.glob('../src/content/*/index.ts')).map((path) => path.split('/').at(-2)!);
/** Managers that would load a scene. */
const EXCLUDED = ['Login'];
const LONGEST_FRAME = 0.1;

let managerNodes: Node[] = [];
let arePicturesReady = () => true;

class GalleryHost extends BrowserHost {
  override readonly store = new MemoryStore();
}

export const world = {
  /** Stops game time for a screenshot; drawing goes on. */
  isStill: false,

  async start(): Promise<void> {
    log.sink = ({ level }, parts) => console[level](...parts);
    document.fonts.add(await new FontFace(font.family, `url(${font.url})`, { weight: '100 900' }).load());
    setFont(font);
    const host = new GalleryHost(document.querySelector('canvas')!);
    setHost(host);
    arePicturesReady = () => canShowAll(host);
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
    managerNodes = managers().filter(({ name }) => !EXCLUDED.includes(name));
    director.root.attachAll(managerNodes);
    await Promise.all(BUNDLES.map(load));
    await new Promise<void>((done) => loadLater('ui', done));
    await world.pass(0.2);
    world.isStill = false;
  },

  /** Advances game time at once, then stops it. Waits for loads and pictures, so that screenshots are reproducible. */
  async pass(seconds: number): Promise<void> {
    world.isStill = true;
    for (let frame = 0; frame < seconds * 60; frame++) {
      director.frame(1 / 60);
      await Promise.all(pendingLoads());
      while (!arePicturesReady()) await new Promise(requestAnimationFrame);
    }
  },

  /** Removes everything but the managers, and resets the player's data. */
  clear(): void {
    for (const node of [...director.root.children]) if (!managerNodes.includes(node)) node.destroy();
    setPlayer();
  },
};

/** Also checks panels that stay invisible until their pictures are ready. */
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
