// State of the owners of timers, tweens and loads. Only components and nodes can pause, end or return to pools.
import { Component } from './component';
import { Node } from './node';

export function isGone(owner: object): boolean {
  return (owner instanceof Component || owner instanceof Node) && !owner.valid;
}

/** Inactive, disabled or not started yet: timers and tweens of this owner pause. */
export function isInactive(owner: object): boolean {
  if (owner instanceof Component) return !owner.running || !owner.started;
  return owner instanceof Node && !owner.running;
}

export function nodeOf(owner: object): Node | undefined {
  if (owner instanceof Component) return owner.node;
  return owner instanceof Node ? owner : undefined;
}

export function lifeOf(owner: object): number {
  return nodeOf(owner)?.life ?? 0;
}
