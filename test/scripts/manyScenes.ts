// Changes a thousand times between two scenes with pooled nodes, to find memory leaks.
import { isBundleReady, load, loadBundle, picture, registerBundle } from '../../src/engine/bundles';
import { Component } from '../../src/engine/component';
import { director } from '../../src/engine/director';
import { input } from '../../src/engine/input';
import { Node } from '../../src/engine/node';
import { Pool } from '../../src/engine/pool';
import { timerCount } from '../../src/engine/scheduler';
import { screen, screenBox } from '../../src/engine/screen';
import { tween, tweenCount } from '../../src/engine/tween';
import { Label } from '../../src/engine/visuals/Label';
import { Sprite } from '../../src/engine/visuals/Sprite';
import type { Script } from './Script';

/**
 * Takes a listener on both event sources, a timer and an endless tween whenever it is enabled, so
 * anything that outlives a scene change shows up in the counts of leftovers.
 */
class Busy extends Component {
  override onEnable(): void {
    screen.events.on('RESIZED', this.work, this);
    input.events.on('begin', this.work, this);
    this.schedule(this.work, 0.01);
    tween(this.node).by(0.1, { x: 10 }).by(0.1, { x: -10 }).forever().start();
    load(this, 'start', 'icon/coin', 'picture', (_, coin) => {
      this.node.need(Sprite).picture = coin;
    });
  }

  /**
   * Removes only the listeners by hand. The timer and the tween have no explicit end here, so
   * their counts also test what the engine clears by itself.
   */
  override onDisable(): void {
    screen.events.offOwner(this);
    input.events.offOwner(this);
  }

  work(): void {}
}

/**
 * Each node needs its Sprite, because Busy puts the loaded coin into it.
 */
const pool = new Pool(() => {
  const node = new Node('pooled');
  node.add(Sprite);
  node.add(Busy);
  return node;
});

/** Returns its pooled nodes when its scene ends. */
class Lender extends Component {
  /**
   * Keeps hold of the borrowed nodes, so that exactly these go back to the pool.
   */
  private readonly lent: Node[] = [];

  override onLoad(): void {
    for (let i = 0; i < 20; i++) this.lent.push(this.node.attach(pool.get()));
    const label = this.node.attach(new Node('label'));
    // The last digit of the frame number varies the text, but allows only ten texts for each scene
    // name.
    label.add(Label, { text: `${director.scene} ${director.frames % 10}` });
  }

  giveBack(): void {
    for (const node of this.lent) pool.put(node);
  }
}

/**
 * Serves as both scenes of the trial bundle; every call builds a new canvas.
 */
const scene = () => {
  const canvas = screenBox();
  canvas.add(Lender);
  canvas.attach(new Node('panel')).add(Sprite, { picture: picture('start', 'kit/panel') });
  return [canvas];
};

export interface Leftovers {
  nodes: number;
  pooled: number;
  timers: number;
  tweens: number;
  listeners: number;
}

/**
 * Counts the node itself as 1 and adds everything below: a node with two childless children gives
 * 3.
 */
function count(node: Node): number {
  return node.children.reduce((sum, child) => sum + count(child), 1);
}

const leftovers = (): Leftovers => ({
  nodes: count(director.root),
  pooled: pool.size,
  timers: timerCount(),
  tweens: tweenCount(),
  listeners: screen.events.count + input.events.count,
});

/** Bytes by which the heap may grow by chance. */
export const ROOM_TO_GROW = 500_000;

declare global {
  /** Called between the two halves, for values that only the browser knows. */
  var measureMemory: (() => Promise<unknown>) | undefined;
}

export default {
  begin() {
    registerBundle('start', () => import('../../src/content/start'));
    // The file name in the path becomes the scene's name: './scenes/a.ts' loads as 'a'.
    registerBundle('trial', async () => ({ default: { modules: { './scenes/a.ts': scene, './scenes/b.ts': scene } } }));
    loadBundle('start', () => {});
    loadBundle('trial', () => {});
  },

  async play(play) {
    await play.until(() => isBundleReady('start') && isBundleReady('trial'));
    const change = async (times: number) => {
      for (let i = 0; i < times; i++) {
        // The nodes must go back before the next scene loads, while their Lender can still be
        // found. The first round has no Lender yet, hence the optional call.
        director.root.getAllBelow(Lender)[0]?.giveBack();
        // Starts with 'b' and, as all values of times are even, ends with 'a'. So every round is a
        // real change, and all samples are taken in the same scene.
        director.loadScene(i % 2 ? 'a' : 'b');
        await play.frames(2);
      }
      // Without measureMemory the memory stays undefined. The difference below is then NaN, which
      // is never above the limit, so no third measurement follows.
      return { ...leftovers(), memory: await globalThis.measureMemory?.() };
    };
    // The first hundred changes fill the pool and whatever is created once; the next 900 should
    // add nothing to that.
    const early = await change(100);
    const late = await change(900);
    // Measures again if the heap has grown: compiled code only adds memory once, while a leak continues.
    if (Number(late.memory) - Number(early.memory) > ROOM_TO_GROW) return [late, await change(900)];
    return [early, late];
  },
} satisfies Script;
