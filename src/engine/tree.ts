// The running scene, and its components that are called each frame.
import type { Component } from './component';
import { log } from './log';
import type { Node } from './node';

type Hook = 'update' | 'lateUpdate' | 'animate';

/** Components with per-frame hooks, by hook. */
export type FrameHooks = Readonly<Record<Hook, readonly Component[]>>;

const NO_HOOKS: FrameHooks = { update: [], lateUpdate: [], animate: [] };

export const tree = {
  /** Parent of the scene's nodes and the persistent ones; the director creates it. */
  root: undefined as Node | undefined,
  /** Loaded components that start in the next frame. */
  fresh: new Set<Component>(),
};

/**
 * Components with per-frame hooks on a node and below it, parents first. Cached per node until something changes there,
 * because most of the tree stays the same.
 */
function frameHooksAt(node: Node): FrameHooks {
  if (node.frameHooks) return node.frameHooks;
  node.ownHooks ??= ownHooksOf(node);
  const parts = node.ownHooks === NO_HOOKS ? [] : [node.ownHooks];
  for (const child of node.children) {
    const below = child.active ? frameHooksAt(child) : NO_HOOKS;
    if (below !== NO_HOOKS) parts.push(below);
  }
  node.frameHooks = parts.length > 1 ? join(parts) : (parts[0] ?? NO_HOOKS);
  return node.frameHooks;
}

function ownHooksOf({ components }: Node): FrameHooks {
  const able = components.filter((one) => one.enabled && (one.update || one.lateUpdate || one.animate));
  if (able.length === 0) return NO_HOOKS;
  return {
    update: able.filter((one) => one.update),
    lateUpdate: able.filter((one) => one.lateUpdate),
    animate: able.filter((one) => one.animate),
  };
}

function join(parts: readonly FrameHooks[]): FrameHooks {
  const all = { update: [] as Component[], lateUpdate: [] as Component[], animate: [] as Component[] };
  for (const { update, lateUpdate, animate } of parts) {
    for (const one of update) all.update.push(one);
    for (const one of lateUpdate) all.lateUpdate.push(one);
    for (const one of animate) all.animate.push(one);
  }
  return all;
}

/** Whether no component here or below has a per-frame hook. */
export function hasNoFrameHooks(node: Node): boolean {
  return frameHooksAt(node) === NO_HOOKS;
}

/** Components loaded during this pass start in the next frame, inactive ones when they are shown. */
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
  for (const component of frameHooksAt(tree.root)[hook]) {
    if (component.started && component.awake) call(component, hook, dt);
  }
}

/** Calls each hook by its own name, which JavaScript engines run faster than `component[hook]()`. */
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
