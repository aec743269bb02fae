// Creates the projectiles of summon effects whose type is "bullet". No row has this type yet.
import type { Role } from '../fighters/Role';
import { SpawnMgr } from '../pools/SpawnMgr';
import type { BulletRequest } from '../types';

export class BulletMgr extends SpawnMgr<BulletRequest, BulletRequest, Role> {
  protected override readonly kind = 'bullet';
  protected override readonly typeName = 'Bullet';

  override onLoad(): void {
    this.on('NEW_BULLET', this.spawn);
    this.on('BULLET_OVER', this.giveBack);
  }

  protected override rowOf(request: BulletRequest): BulletRequest {
    return request;
  }
}
