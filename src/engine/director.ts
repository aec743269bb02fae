// Runs the game: the steps of a frame, scenes, nodes that outlive them, and the restart.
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
  /** Frame time is multiplied by this; 0 freezes the scene but not what was put off to the next frame. */
  speed: 1,
  /** Frames a second that the host aims at: 60, or 30 to spare the battery. */
  frameRate: 60,
  scene: '',

  /** Frames since the start of this run. */
  get frames(): number {
    return run.frame;
  },

  get root(): Node {
    return tree.root!;
  },

  /** Starts the game, now and at every restart. */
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
    flushInput(seconds);
    answerLoads();
    if (change) changeScene();
    const dt = seconds * director.speed;
    startFresh();
    // Those of components that have only now started.
    runNextCalls();
    callAll('update', dt);
    callAll('lateUpdate', dt);
    runTimers(dt);
    runTweens(dt);
    callAll('animate', dt);
  },

  /**
   * At the next frame: the old scene ends, the new one loads, `launched` runs, then the new scene starts. Of two requests
   * the later one counts; the other hears of an error.
   */
  loadScene(name: string, launched?: (error?: Error) => void): void {
    const replaced = change;
    change = { name, launched };
    if (!replaced) return;
    const error = new Error(`Scene ${replaced.name} gives way to ${name}`);
    log.warn(error.message);
    if (replaced.launched) attempt(() => replaced.launched!(error));
  },

  /** Keeps a child of the root through scene changes; it is drawn above the new scene's own nodes of the same order. */
  persist(node: Node): void {
    if (node.parent && node.parent !== tree.root) {
      log.error(`Node ${node.path} cannot persist: it does not hang under the root`);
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

  /** Everything ends and the start scene runs again, from the next frame on. */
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
  // Twice, because what ends may leave something behind.
  for (let pass = 0; pass < 2; pass++) {
    for (const node of root.children) if (!persistent.has(node)) node.destroy();
  }
  director.scene = name;
  attempt(() => {
    root.attachAll(make(), 0);
  });
  if (launched) attempt(() => launched());
}
