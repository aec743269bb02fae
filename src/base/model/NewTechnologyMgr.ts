// Research: what each class of buildings has learnt.
import { Define } from '../../core/Define';
import type { EncryptArray } from '../../core/EncryptArray';
import { Utils } from '../../core/Utils';
import { findNumber, numberedCells, parseIds } from '../../data/cells';
import { NewDataModule } from '../../data/NewDataModule';
import type { Technology } from '../types';
import { RoomTechnologyData, type RoomTechnologyRecord } from './RoomTechnologyData';

export class NewTechnologyMgr extends NewDataModule<{ tech: RoomTechnologyRecord[] }> implements Technology {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.NewTechnologyMgr;

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('tech', RoomTechnologyData);
  }

  private get roomId(): string {
    return String(Utils.getRootModel('NewUnitMgr')?.getRoomIndex() ?? 1);
  }

  /** 0 before it is researched. */
  getTechnologyLv(unitClass: string, id: string): number {
    const rooms = this.getDataObj<EncryptArray<RoomTechnologyData>>('tech');
    const room = rooms?.getItemByFunc((data) => data.getDataValue('room_id') === this.roomId);
    return room?.getDataValue('tech_arr').find(({ tech_id }) => tech_id === `${unitClass}-${id}`)?.level ?? 0;
  }

  /** Cells like "technologyLevel;2": all that it gives at a level; past the last level, what that one gives. */
  getTechnologyPowerList(id: string, level: number): string[] {
    const tag = this.ConfigMgr.getUnitTechnologyConfig()[id]?.publicTag;
    const rows = this.ConfigMgr.getUnitTechnologyLevelConfig(id)?.filter(({ publicTag }) => publicTag === tag) ?? [];
    return numberedCells(rows[Math.min(level, rows.length) - 1] ?? {}, 'options_');
  }

  /** Of all that the class has learnt. */
  getTechnologyAllPowerList(unitClass: string): string[] {
    const isTaught = ([, row]: [string, { unitClass: string; roomId: string }]) =>
      row.roomId === this.roomId && parseIds(row.unitClass).includes(unitClass);
    const own = Object.entries(this.ConfigMgr.getUnitTechnologyConfig()).filter(isTaught);
    return own.flatMap(([id]) => this.getTechnologyPowerList(id, this.getTechnologyLv(unitClass, id)));
  }

  checkTechnologyPower(unitClass: string, key: string): number | undefined {
    return findNumber(this.getTechnologyAllPowerList(unitClass), key);
  }

  getTechnologyUnitLevel(): number {
    return 1 + (this.checkTechnologyPower('technology', 'technologyLevel') ?? 0);
  }
}
