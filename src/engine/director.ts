// Runs the game: frame steps, scenes, persistent nodes and restarts.
import { answerLoads } from './answers';
import { findScene } from './bundles';
import { host } from './host/host';
import { flushInput } from './input';
import { attempt, log } from './log';
import { Node } from './node';
import { eachRun, resetRun, run } from './run';
import { runNextCalls, runTimers } from './scheduler';
import { callAll, startFresh, tree } from './tree';
import { runTweens } from './tween';

interface SceneChange {
  name: string;
  launched: ((error?: Error) => void) | undefined;
}

let persistent = new WeakSet<Node>();
let change: SceneChange | undefined;
let restarting = false;
let begin: () => void = () => {};

export const director = {
  /** Factor of game time. 0 freezes the scene, but calls deferred to the next frame still run. */
  speed: 1,
  /** Target frame rate: 60, or 30 to save battery. */
  frameRate: 60,
  scene: '',

  /** Frames since the last start or restart. */
  get frames(): number {
    return run.frame;
  },

  get root(): Node {
    return tree.root!;
  },

  /** Calls `start` now and at every restart. */
  run(start: () => void): void {
    begin = start;
    beginRun();
  },

  frame(seconds: number): void {
    if (restarting) {
      tree.root?.destroy();
      beginRun();
    }
    run.frame++;
    runNextCalls();
    flushInput();
    answerLoads();
    if (change) changeScene();
    const dt = seconds * director.speed;
    startFresh();
    // Calls deferred by components that have only just started.
    runNextCalls();
    callAll('update', dt);
    callAll('lateUpdate', dt);
    runTimers(dt);
    runTweens(dt);
    callAll('animate', dt);
  },

  /**
   * Replaces the scene in the next frame: the old one is destroyed, the new one loads, `launched` is called, then the
   * scene starts. If another request replaces this one, `launched` gets an error.
   */
  loadScene(name: string, launched?: (error?: Error) => void): void {
    const replaced = change;
    change = { name, launched };
    if (!replaced) return;
    const error = new Error(`Scene ${replaced.name} gives way to ${name}`);
    log.warn(error.message);
    if (replaced.launched) attempt(() => replaced.launched!(error));
  },

  /** Keeps a child of the root across scene changes. It is drawn above scene nodes of the same z-index. */
  persist(node: Node): void {
    if (node.parent && node.parent !== tree.root) {
      log.error(`Node ${node.path} cannot persist: its parent is not the root`);
      return;
    }
    persistent.add(node);
  },

  release(node: Node): void {
    persistent.delete(node);
  },

  isPersistent(node: Node): boolean {
    return persistent.has(node);
  },

  /** Destroys all nodes and starts the game again in the next frame. */
  restart(): void {
    restarting = true;
  },

  end(): void {
    host().end();
  },
};

eachRun(() => {
  persistent = new WeakSet();
  change = undefined;
  restarting = false;
  director.speed = 1;
  director.scene = '';
  tree.fresh = new Set();
  tree.root = new Node('root');
  tree.root.running = true;
});

function beginRun(): void {
  resetRun();
  attempt(begin);
}

function changeScene(): void {
  const { name, launched } = change!;
  change = undefined;
  const make = findScene(name);
  if (!make) {
    const error = new Error(`There is no scene ${name} in the loaded bundles`);
    log.error(error.message);
    if (launched) attempt(() => launched(error));
    return;
  }
  const { root } = director;
  // Two passes, because `onDestroy` hooks may attach new nodes.
  for (let pass = 0; pass < 2; pass++) {
    for (const node of root.children) if (!persistent.has(node)) node.destroy();
  }
  director.scene = name;
  attempt(() => {
    root.attachAll(make(), 0);
  });
  if (launched) attempt(() => launched());
}
