// Timers, tweens and loads belong to somebody. Components and nodes rest, end and go back to pools; any other object is
// simply there.
import { Component } from './component';
import { Node } from './node';

export function isGone(owner: object): boolean {
  return (owner instanceof Component || owner instanceof Node) && !owner.valid;
}

/** Out of the scene, switched off or not started yet: what belongs to it stands still. */
export function isResting(owner: object): boolean {
  if (owner instanceof Component) return !owner.running || !owner.started;
  return owner instanceof Node && !owner.running;
}

/** The node that it is or belongs to. */
export function nodeOf(owner: object): Node | undefined {
  if (owner instanceof Component) return owner.node;
  return owner instanceof Node ? owner : undefined;
}

/** How often it has gone back to a pool, itself or with a node above it. */
export function lifeOf(owner: object): number {
  return nodeOf(owner)?.life ?? 0;
}
