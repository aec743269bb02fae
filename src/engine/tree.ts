// The running scene, and who is to be called in it each frame.
import type { Component } from './component';
import { log } from './log';
import type { Node } from './node';

type Hook = 'update' | 'lateUpdate' | 'animate';

export const tree = {
  /** Holds the scene's nodes and the persistent ones; made by the director. */
  root: undefined as Node | undefined,
  /** Set by whoever adds, removes or switches nodes and components. */
  changed: true,
  /** Loaded, and to be started in the next frame. */
  fresh: [] as Component[],
};

const called: Record<Hook, Component[]> = { update: [], lateUpdate: [], animate: [] };

function collect(node: Node): void {
  if (!node.running) return;
  for (const component of node.components) {
    if (!component.enabled) continue;
    if (component.update) called.update.push(component);
    if (component.lateUpdate) called.lateUpdate.push(component);
    if (component.animate) called.animate.push(component);
  }
  for (const child of node.children) collect(child);
}

function refresh(): void {
  if (!tree.changed) return;
  tree.changed = false;
  called.update = [];
  called.lateUpdate = [];
  called.animate = [];
  if (tree.root) collect(tree.root);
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
  refresh();
  for (const component of called[hook]) {
    if (component.started && component.running) call(component, hook, dt);
  }
}

function call(component: Component, hook: Hook | 'start', dt: number): void {
  try {
    component[hook]!(dt);
  } catch (error) {
    log.caught(`${hook} of ${component.constructor.name} on ${component.node.path} failed:`, error);
  }
}
