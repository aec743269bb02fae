// Pool of reusable nodes.
import { attempt } from './log';
import type { Node } from './node';
import { nodeOf } from './owner';
import { unscheduleOwners } from './scheduler';
import { Signals } from './signals';
import { stopTweensOf } from './tween';

export class Pool {
  private readonly nodes: Node[] = [];

  constructor(private readonly make?: () => Node) {}

  get size(): number {
    return this.nodes.length;
  }

  get(): Node {
    const node = this.take();
    if (node) return node;
    if (!this.make) throw new Error('This pool is empty and cannot make nodes');
    return this.make();
  }

  take(): Node | undefined {
    while (this.nodes.length > 0) {
      const node = this.nodes.pop()!;
      if (node.valid) return node;
    }
    return undefined;
  }

  /**
   * Detaches the node and stops its timers, tweens and outside listeners, so that nothing carries over to its next use.
   */
  put(node: Node): void {
    if (!node.valid || this.nodes.includes(node)) return;
    node.detach();
    const isPart = (owner: object) => !!nodeOf(owner)?.isBelow(node);
    unscheduleOwners(isPart);
    stopTweensOf(isPart);
    settle(node, (owner) => !isPart(owner));
    this.nodes.push(node);
  }

  clear(): void {
    for (const node of this.nodes.splice(0)) node.destroy();
  }
}

/** Removes the listeners of outside owners. Listeners between parts of the node stay. */
function settle(node: Node, isStranger: (owner: object) => boolean): void {
  node.life++;
  node.offOwners(isStranger);
  for (const component of node.components) {
    if ('events' in component && component.events instanceof Signals) component.events.offOwners(isStranger);
    if (component.onPooled) attempt(() => component.onPooled!());
  }
  for (const child of node.children) settle(child, isStranger);
}
