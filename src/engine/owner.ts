// Timers, tweens and loads belong to somebody. Components and nodes rest, end and go back to pools; any other object is
// simply there.
import { Component } from './component';
import { Node } from './node';

function hasLife(owner: object): owner is Component | Node {
  return owner instanceof Component || owner instanceof Node;
}

export function isGone(owner: object): boolean {
  return hasLife(owner) && !owner.valid;
}

/** Out of the scene or switched off: what belongs to it stands still. */
export function isResting(owner: object): boolean {
  return hasLife(owner) && !owner.running;
}

/** How often it has gone back to a pool, itself or with a node above it. */
export function lifeOf(owner: object): number {
  if (owner instanceof Component) return owner.node.life;
  return owner instanceof Node ? owner.life : 0;
}
