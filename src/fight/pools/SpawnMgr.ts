// One way for all that appears on the field by request: the request names a table row, the row a prefab; the thing is
// initialised, then put into the room. A request without a row makes nothing.
import { Utils } from '../../core/Utils';
import type { ConfigMgr } from '../../data/ConfigMgr';
import type { RoomObject } from '../types';
import { ObjPool } from './ObjPool';

/** The prefab's main component. */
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
  /** The prefab's main component, or the base of its variants. */
  protected abstract readonly typeName: string;
  protected abstract rowOf(request: Request): Row | undefined;

  protected isOnGround(_row: Row): boolean {
    return false;
  }

  /** Whatever the request still lacks. */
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
