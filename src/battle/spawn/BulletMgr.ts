// Brings bullets onto the field.
import type { Role } from '../../character/role/Role';
import type { BulletRequest } from '../types';
import { SpawnMgr } from './SpawnMgr';

export class BulletMgr extends SpawnMgr<BulletRequest, BulletRequest, Role> {
  protected override readonly kind = 'bullet';
  protected override readonly typeName = 'Bullet';

  override onLoad(): void {
    this.on('NEW_BULLET', this.spawn);
    this.on('BULLET_OVER', this.giveBack);
  }

  /**
   * A request is its own row, so spawning a bullet needs no table lookup. That is why both type
   * parameters are `BulletRequest`.
   */
  protected override rowOf(request: BulletRequest): BulletRequest {
    return request;
  }
}
