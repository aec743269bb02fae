// Builds the spawn records of enemies and summons. Enemy stats are the factors of their row times the values of the
// room.
import { BaseModule } from '../../../core/BaseModule';
import { Define } from '../../../core/Define';
import { isStringNull } from '../../../core/helpers/values';
import { Utils } from '../../../core/Utils';
import type { RoomMgr } from '../../run/RoomMgr';
import type { SpawnRecord } from '../../types';

const { ENEMY, HERO } = Define.ROLE_GROUP;

export class RoleDataHelper extends BaseModule {
  private RoomMgr: RoomMgr | undefined;

  override onLoad(): void {
    this.on('ROOM_MGR_INITED', (rooms) => {
      this.RoomMgr = rooms;
    });
  }

  /** Returns undefined for an unknown id, and outside a room. */
  getEnemyData(
    id: string,
    x: number,
    y: number,
    comeOutAnim?: string,
    buffs?: readonly string[],
  ): SpawnRecord | undefined {
    const rooms = this.RoomMgr;
    const room = rooms?.getCurrRoomConfig();
    const record = this.getRecord(id, comeOutAnim, buffs);
    if (!rooms || !room || !record) return undefined;
    // Only the depth is clamped to the room's range; `x` stays as given, so an enemy may be placed
    // anywhere along the room.
    record.position = { x, y: Utils.clamp(y, rooms.getCharacterMinY(), rooms.getCharacterMaxY()) };
    record.dir = Utils.getLeftDir();
    record.group = ENEMY;
    // Until here the record holds factors. A missing or zero factor counts as 1 and gives the
    // plain value of the room, while a value missing from the room gives 0.
    for (const name of ['maxHp', 'attack', 'defence'] as const) {
      record[name] = Math.round((room[name] ?? 0) * (record[name] || 1));
    }
    // Rounded up, unlike the stats, so that a small positive product such as 0.2 still yields one
    // coin.
    record.coin = Math.ceil((room.coin ?? 0) * (record.coin || 1));
    return record;
  }

  getHeroSummonData(
    id: string,
    x: number,
    y: number,
    comeOutAnim?: string,
    overrides: Partial<SpawnRecord> = {},
    buffs?: readonly string[],
  ): SpawnRecord | undefined {
    // The buffs are not passed on here, because a `buffList` among the overrides would replace
    // them. They are appended after the overrides instead.
    const record = this.getRecord(id, comeOutAnim);
    if (!record) return undefined;
    record.position = { x, y };
    record.dir = this.RoomMgr?.getHero()?.getDir() ?? Utils.getRightDir();
    record.group = HERO;
    // Comes after position, direction and group, so an override wins over each of them.
    Object.assign(record, overrides);
    if (buffs) record.buffList = [...(record.buffList ?? []), ...buffs];
    return record;
  }

  private getRecord(id: string, comeOutAnim?: string, buffs?: readonly string[]): SpawnRecord | undefined {
    const record: SpawnRecord | undefined = Utils.getRootModel('ConfigMgr')?.getCharacterProperties(id);
    if (!record) return undefined;
    // The text 'null' counts as no animation, and the record then keeps its own.
    if (!isStringNull(comeOutAnim) && comeOutAnim !== 'null') record.comeOutAnim = comeOutAnim;
    if (buffs) record.buffList = [...(record.buffList ?? []), ...buffs];
    return record;
  }
}
