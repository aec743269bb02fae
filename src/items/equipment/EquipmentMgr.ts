// The pieces of equipment that the player owns. Each has an id of its own ("e_3"), which is never given twice.
import { Define } from '../../core/Define';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { numberedCells, parseItems, parseNames } from '../../data/cells';
import { DataModule } from '../../data/DataModule';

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

const PROPERTIES: Record<string, string> = { attack: '攻击力 ', defence: '防御 ', maxHp: '生命值 ' };
const PIECE = 'e_';

export class EquipmentMgr extends DataModule<EquipmentRecord> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.EquipmentMgr;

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

  private get pieces(): Record<string, EquipmentData> {
    return this.getDataByKey('equipment_list', {});
  }

  /** Returns the new piece. */
  addEquipment(equipmentId: string): string {
    // A damaged record may hold a lower number than its pieces.
    const numbers = Object.keys(this.pieces).map((piece) => Number(piece.slice(PIECE.length)) || 0);
    const number = Math.max(this.getDataByKey('unique_id', 0), ...numbers) + 1;
    const piece = `${PIECE}${number}`;
    this.setDataByKey('unique_id', number);
    this.pieces[piece] = { equipmentId, level: 1, exp: 0 };
    this.save();
    this.emit('ON_EQUIPMENT_ADD', equipmentId);
    return piece;
  }

  /** What was put into it comes back as minerals. */
  removeEquipment(piece: string): boolean {
    const data = this.getEquipmentData(piece);
    if (!data) return false;
    Utils.getRootModel('ItemMgr')?.addItems(this.getRefund(data));
    delete this.pieces[piece];
    this.emit('REMOVE_EQUIPMENT', piece);
    this.save();
    return true;
  }

  /** In the largest minerals that fit; a rest below the smallest one is lost. */
  private getRefund({ equipmentId, level, exp }: EquipmentData): ItemRecord[] {
    if (level < 2) return [];
    const spent = parseItems(this.ConfigMgr.getEquipmentLevelConfig(equipmentId)?.[level - 1]?.returnResource);
    let worth = spent.reduce((sum, { quantity }) => sum + quantity, exp);
    return Define.ORE_WORTH.toReversed().flatMap(({ id, UpgradeWorth }) => {
      const quantity = Math.floor(worth / UpgradeWorth);
      worth -= quantity * UpgradeWorth;
      return quantity > 0 ? [{ id, quantity }] : [];
    });
  }

  isEquipmentOwnd(piece: string): boolean {
    return this.getEquipmentData(piece) !== null;
  }

  getEquipmentData(piece: string): EquipmentData | null {
    return this.pieces[piece] ?? null;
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

  /** The same in words, a line for each property and each buff. */
  getPropertyDataByEquipmentId(id: string, level: number): string {
    const { properties, buffList } = this.getPropertyByEquipmentId(id, level);
    const known = Object.entries(properties).filter(([name]) => PROPERTIES[name]);
    const buffs = buffList.map((buff) => this.ConfigMgr.getBuffDesc(buff) ?? '');
    return [...known.map(([name, value]) => `${PROPERTIES[name]}${value}`), ...buffs.filter(Boolean)].join('\n');
  }
}
