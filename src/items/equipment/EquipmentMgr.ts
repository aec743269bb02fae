// The pieces of equipment that the player owns. Each has an id of its own ("e_3"), which is never given twice.
import { Define } from '../../core/Define';
import { numberedCells, parseNames } from '../../data/cells';
import { DataModule } from '../../data/DataModule';
import { equipmentOfTables } from '../../ui/itemsOfTables';

/** Saved as it stands. */
export interface EquipmentData {
  equipmentId: string;
  level: number;
  /** Towards the next level. */
  exp: number;
}

interface EquipmentRecord {
  /** The last number given to a piece. */
  unique_id: number;
  equipment_list: Record<string, EquipmentData>;
}

export class EquipmentMgr extends DataModule<EquipmentRecord> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.EquipmentMgr;
  readonly getPropertyDataByEquipmentId = equipmentOfTables.getPropertyDataByEquipmentId;

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('unique_id');
    this.addDataKey('equipment_list');
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('unique_id', 0);
    this.setDataByKey('equipment_list', {});
  }

  isEquipmentOwnd(piece: string): boolean {
    return this.getEquipmentData(piece) !== null;
  }

  getEquipmentData(piece: string): EquipmentData | null {
    return this.getDataByKey('equipment_list', {})[piece] ?? null;
  }

  getEquipmentConfigId(piece: string): string | undefined {
    return this.getEquipmentData(piece)?.equipmentId;
  }

  getEquipmentLevel(piece: string): number {
    return this.getEquipmentData(piece)?.level ?? 0;
  }

  getEquipmentExp(piece: string): number {
    return this.getEquipmentData(piece)?.exp ?? 0;
  }

  /** What a kind of equipment gives at a level; past its last level, what that one gives. */
  getPropertyByEquipmentId(id: string, level: number): { properties: Record<string, number>; buffList: string[] } {
    const levels = this.ConfigMgr.getEquipmentLevelConfig(id) ?? [];
    const row = levels[Math.min(level, levels.length) - 1];
    const options = (row ? numberedCells(row, 'options_') : []).map((cell) => cell.split(';'));
    return {
      properties: Object.fromEntries(options.map(([name = '', value]) => [name, Number(value) || 0])),
      buffList: parseNames(this.ConfigMgr.getEquipmentConfig(id)?.buffList),
    };
  }
}
