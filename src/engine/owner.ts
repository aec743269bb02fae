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

/** How often it has gone back to a pool, itself or with a node above it. */
export function lifeOf(owner: object): number {
  if (owner instanceof Component) return owner.node.life;
  return owner instanceof Node ? owner.life : 0;
}
