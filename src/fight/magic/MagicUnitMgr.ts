// Spawns magic units, which spells leave on the field to attack by themselves.
import type { MagicUnitRow } from '../../tables/battle/MagicUnitConfig';
import type { Role } from '../fighters/Role';
import { SpawnMgr } from '../pools/SpawnMgr';
import type { UnitRequest } from '../types';

export class MagicUnitMgr extends SpawnMgr<UnitRequest, MagicUnitRow, Role> {
  protected override readonly kind = 'magicUnit';
  protected override readonly typeName = 'MagicUnit';

  /**
   * The two events frame a unit's life: spawn takes the request that comes with the first,
   * giveBack takes back what is over.
   */
  override onLoad(): void {
    this.on('NEW_MAGIC_UNIT', this.spawn);
    this.on('MAGIC_UNIT_OVER', this.giveBack);
  }

  protected override rowOf({ templateId }: UnitRequest): MagicUnitRow | undefined {
    return this.ConfigMgr?.getMagicUnitConfig(templateId);
  }

  /**
   * The scale goes into the request itself, so one that the sender had put there is overwritten by
   * that of the row.
   */
  protected override prepare(request: UnitRequest, row: MagicUnitRow): void {
    request.scale = row.modelScale;
  }

  protected override isOnGround(row: MagicUnitRow): boolean {
    return !!row.isGround;
  }
}
