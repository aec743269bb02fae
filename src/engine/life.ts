// Loads, enables, disables and destroys components. `tree.ts` calls their hooks for each frame.
import type { Component } from './component';
import { attempt } from './log';
import type { Node } from './node';
import { tree } from './tree';

/** All nodes are running before the first hook is called, so that components find each other. */
export function wake(nodes: readonly Node[]): void {
  const components: Component[] = [];
  for (const node of nodes) node.markRunning(components);
  for (const component of components) if (component.valid && component.node.running) load(component);
  for (const component of components) enable(component);
}

export function load(component: Component): void {
  if (component.loaded) return;
  component.loaded = true;
  tree.fresh.add(component);
  if (component.onLoad) attempt(() => component.onLoad!());
}

// `onEnable` and `onDisable` always alternate, even if a hook switches nodes while others are being woken.
export function enable(component: Component): void {
  if (!component.running || component.awake) return;
  component.awake = true;
  // It may have been disabled before it could start.
  if (!component.started) tree.fresh.add(component);
  if (component.onEnable) attempt(() => component.onEnable!());
}

export function disable(component: Component): void {
  if (!component.awake) return;
  component.awake = false;
  if (component.onDisable) attempt(() => component.onDisable!());
}

export function end(components: readonly Component[]): void {
  for (const component of components) {
    component.valid = false;
    if (component.node.visual === (component as unknown)) component.node.visual = undefined;
  }
  for (const component of components) {
    disable(component);
    if (component.loaded && component.onDestroy) attempt(() => component.onDestroy!());
  }
}
