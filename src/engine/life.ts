// How components load, are switched on and off, and end. What they do in each frame is called by `tree.ts`.
import type { Component } from './component';
import { attempt } from './log';
import type { Node } from './node';
import { tree } from './tree';

/** All of them are in the scene before the first hook runs, so that each finds the others. */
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

// Enabling and disabling come in pairs, also when hooks switch nodes while others are being woken.
export function enable(component: Component): void {
  if (!component.running || component.awake) return;
  component.awake = true;
  // It may have gone to rest before it could start.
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
