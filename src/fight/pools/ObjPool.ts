// Base class of managers that create and pool the nodes of objects on the field.
import { BaseModule } from '../../core/BaseModule';
import type { Node } from '../../engine/node';
import { Pool } from '../../engine/pool';
import { type FieldPrefab, loadFieldPrefab } from './fieldPrefabs';

export abstract class ObjPool extends BaseModule {
  protected abstract readonly kind: FieldPrefab;
  private readonly pools = new Map<string, Pool>();

  /** Calls `done` at once with a pooled node, else in a later frame. Calls `failed` if the prefab can't be loaded. */
  getObj(name: string, done: (node: Node) => void, failed?: () => void): void {
    const node = this.pools.get(name)?.take();
    if (node) done(node);
    else loadFieldPrefab(this, this.kind, name, (make) => (make ? done(make()) : failed?.()));
  }

  /** Destroys the node, or pools it if `keep` is set. */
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
