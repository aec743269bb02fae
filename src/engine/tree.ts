// The running scene, and who is to be called in it each frame.
import type { Component } from './component';
import { log } from './log';
import type { Node } from './node';

type Hook = 'update' | 'lateUpdate' | 'animate';

/** Those who have something to do each frame, by what they have to do. */
export type Busy = Readonly<Record<Hook, readonly Component[]>>;

const NOBODY: Busy = { update: [], lateUpdate: [], animate: [] };

export const tree = {
  /** Holds the scene's nodes and the persistent ones; made by the director. */
  root: undefined as Node | undefined,
  /** Loaded, and to be started in the next frame. */
  fresh: new Set<Component>(),
};

/**
 * Those at and below a node, parents first. Every node keeps its own lists until something changes there or below: in a
 * fight something comes or goes in every frame, but most of the tree stays.
 */
function busyAt(node: Node): Busy {
  if (node.busy) return node.busy;
  const found = { update: [] as Component[], lateUpdate: [] as Component[], animate: [] as Component[] };
  for (const one of node.components) {
    if (!one.enabled) continue;
    if (one.update) found.update.push(one);
    if (one.lateUpdate) found.lateUpdate.push(one);
    if (one.animate) found.animate.push(one);
  }
  for (const child of node.children) {
    if (!child.active) continue;
    const below = busyAt(child);
    if (below === NOBODY) continue;
    for (const one of below.update) found.update.push(one);
    for (const one of below.lateUpdate) found.lateUpdate.push(one);
    for (const one of below.animate) found.animate.push(one);
  }
  const isBusy = found.update.length + found.lateUpdate.length + found.animate.length > 0;
  node.busy = isBusy ? found : NOBODY;
  return node.busy;
}

/** Nobody at or below it has anything to do in a frame. */
export function isIdle(node: Node): boolean {
  return busyAt(node) === NOBODY;
}

/** What loads during this pass waits for the next frame; what is inactive waits until it is shown. */
export function startFresh(): void {
  if (tree.fresh.size === 0) return;
  const components = tree.fresh;
  tree.fresh = new Set();
  for (const component of components) {
    if (component.started || !component.running) continue;
    component.started = true;
    if (component.start) call(component, 'start', 0);
  }
}

export function callAll(hook: Hook, dt: number): void {
  if (!tree.root) return;
  for (const component of busyAt(tree.root)[hook]) {
    if (component.started && component.awake) call(component, hook, dt);
  }
}

/** By their own names, not by one that differs from call to call: engines find these methods faster. */
const HOOKS: Record<Hook | 'start', (component: Component, dt: number) => void> = {
  start: (component) => component.start!(),
  update: (component, dt) => component.update!(dt),
  lateUpdate: (component, dt) => component.lateUpdate!(dt),
  animate: (component, dt) => component.animate!(dt),
};

function call(component: Component, hook: Hook | 'start', dt: number): void {
  try {
    HOOKS[hook](component, dt);
  } catch (error) {
    log.caught(`${hook} of ${component.constructor.name} on ${component.node.path} failed:`, error);
  }
}
