// Base class of managers that spawn objects on request. The request selects a table row, and the row a prefab. The
// object is initialised, then added to the room. Requests without a row are ignored.
import { Utils } from '../../core/Utils';
import type { ConfigMgr } from '../../data/ConfigMgr';
import type { RoomObject } from '../types';
import { ObjPool } from './ObjPool';

/** Main component of a prefab. */
export interface Spawned extends RoomObject {
  prefab: string;
}

interface Initialised<Request, Row> {
  init(request: Request, row: Row): void;
}

export abstract class SpawnMgr<
  Request extends { prefab?: string | undefined },
  Row extends { prefab: string },
  Thing extends Spawned,
> extends ObjPool {
  /** Class name of the prefab's main component, or of a base class. */
  protected abstract readonly typeName: string;
  protected abstract rowOf(request: Request): Row | undefined;

  protected isOnGround(_row: Row): boolean {
    return false;
  }

  /** Completes the request. */
  protected prepare(_request: Request, _row: Row): void {}
  protected onSpawned(_thing: Thing): void {}

  protected get ConfigMgr(): ConfigMgr | undefined {
    return Utils.getRootModel('ConfigMgr');
  }

  spawn(request: Request): void {
    const row = this.rowOf(request);
    if (!row) return;
    request.prefab = row.prefab;
    this.prepare(request, row);
    this.getObj(row.prefab, (node) => {
      const thing = node.get(this.typeName) as (Thing & Initialised<Request, Row>) | undefined;
      if (!thing) {
        node.destroy();
        return;
      }
      thing.init(request, row);
      this.putIntoRoom(thing, this.isOnGround(row));
      this.onSpawned(thing);
    });
  }

  protected putIntoRoom(thing: RoomObject, onGround: boolean): void {
    this.emit(onGround ? 'ADD_GROUND_EFFECT_TO_ROOM' : 'ADD_ROLE_TO_ROOM', thing);
  }

  protected giveBack(thing: Spawned): void {
    this.removeObj(thing.prefab, thing.node);
  }
}
