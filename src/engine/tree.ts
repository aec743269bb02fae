// The running scene, and who is to be called in it each frame.
import type { Component } from './component';
import { log } from './log';
import type { Node } from './node';

type Hook = 'update' | 'lateUpdate' | 'animate';

const NOBODY: readonly Component[] = [];

export const tree = {
  /** Holds the scene's nodes and the persistent ones; made by the director. */
  root: undefined as Node | undefined,
  /** Loaded, and to be started in the next frame. */
  fresh: [] as Component[],
};

/**
 * Those at and below a node that have something to do each frame, parents first. Every node keeps its own list until
 * something changes there or below: in a fight something comes or goes in every frame, but most of the tree stays.
 */
function busyAt(node: Node): readonly Component[] {
  if (node.busy) return node.busy;
  const found = node.components.filter((one) => one.enabled && (one.update || one.lateUpdate || one.animate));
  for (const child of node.children) if (child.active) for (const one of busyAt(child)) found.push(one);
  node.busy = found.length > 0 ? found : NOBODY;
  return node.busy;
}

/** The whole tree's list, and for each hook those who have it. */
let busy = NOBODY;
let called: Partial<Record<Hook, readonly Component[]>> = {};

function whoHas(hook: Hook): readonly Component[] {
  const now = tree.root ? busyAt(tree.root) : NOBODY;
  if (now !== busy) {
    busy = now;
    called = {};
  }
  called[hook] ??= busy.filter((component) => component[hook]);
  return called[hook];
}

/** What loads during this pass waits for the next frame; what is inactive waits until it is shown. */
export function startFresh(): void {
  if (tree.fresh.length === 0) return;
  const components = tree.fresh;
  tree.fresh = [];
  for (const component of components) {
    if (!component.valid) continue;
    if (!component.running) {
      tree.fresh.push(component);
      continue;
    }
    component.started = true;
    if (component.start) call(component, 'start', 0);
  }
}

export function callAll(hook: Hook, dt: number): void {
  for (const component of whoHas(hook)) {
    if (component.started && component.running) call(component, hook, dt);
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
