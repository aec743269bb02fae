// The base of all managers that put things on the field: makes their nodes and takes them back.
import { BaseModule } from '../../core/BaseModule';
import type { Node } from '../../engine/node';
import { Pool } from '../../engine/pool';
import { type FieldPrefab, loadFieldPrefab } from './fieldPrefabs';

export abstract class ObjPool extends BaseModule {
  protected abstract readonly kind: FieldPrefab;
  private readonly pools = new Map<string, Pool>();

  /** At once when a node waits in the pool, else in a later frame. `failed` hears of a prefab that cannot be loaded. */
  getObj(name: string, done: (node: Node) => void, failed?: () => void): void {
    const node = this.pools.get(name)?.take();
    if (node) done(node);
    else loadFieldPrefab(this, this.kind, name, (make) => (make ? done(make()) : failed?.()));
  }

  /** Kept, the node waits for the next who asks for that name; else it is destroyed. */
  removeObj(name: string, node: Node, keep = false): void {
    if (!keep) {
      node.destroy();
      return;
    }
    if (!this.pools.has(name)) this.pools.set(name, new Pool());
    this.pools.get(name)!.put(node);
  }

  clearPool(): void {
    for (const pool of this.pools.values()) pool.clear();
    this.pools.clear();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.clearPool();
  }
}
