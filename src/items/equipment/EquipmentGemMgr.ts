// Rune stones, loose ones ("eg_1") and those set into the slots of each piece of equipment. Setting and locking cost wood.
import { ItemId } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { parseNames } from '../../data/cells';
import { DataModule } from '../../data/DataModule';
import type { EquipmentGemRow } from '../../tables/items/EquipmentGemConfig';

/** Saved as it stands. Both lists go by slot. */
export interface PieceGemData {
  gemList: (string | null)[];
  /** 1: locked, so that no other stone takes the slot. */
  gemLockList: (number | null)[];
}

interface GemRecord {
  gem_list: Record<string, { gemId: string }>;
  /** The last number given to a stone. */
  gem_id: number;
  equipment_gem_list: Record<string, PieceGemData>;
}

/** 1 + 2 + … + n */
const upTo = (n: number) => (n * (n + 1)) / 2;

export class EquipmentGemMgr extends DataModule<GemRecord> {
  override moduleEncodeKey = 7;

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('gem_list');
    this.addDataKey('gem_id');
    this.addDataKey('equipment_gem_list');
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('gem_list', {});
    this.setDataByKey('gem_id', 0);
    this.setDataByKey('equipment_gem_list', {});
    this.addGem('test_gem');
    this.addGem('test_gem3');
  }

  // Loose stones

  getGemList(): Record<string, { gemId: string }> {
    return this.getDataByKey('gem_list', {});
  }

  addGem(gemId: string): void {
    this.getGemList()[this.getGemId()] = { gemId };
    this.save();
  }

  removeGem(stone: string): void {
    delete this.getGemList()[stone];
    this.save();
  }

  /** A new one each time. */
  getGemId(): string {
    const number = this.getDataByKey('gem_id', 0) + 1;
    this.setDataByKey('gem_id', number, true);
    return `eg_${number}`;
  }

  getGemConfig(gemId: string): EquipmentGemRow | undefined {
    return this.ConfigMgr.getEquipmentGemConfig(gemId);
  }

  getGemBuff(gemId: string): string | undefined {
    return this.getGemConfig(gemId)?.options;
  }

  // The slots of a piece

  /** Every new piece gets its record. */
  addEquipmentGem(piece: string): void {
    const list = this.getDataByKey('equipment_gem_list', {});
    if (list[piece]) return;
    list[piece] = { gemList: [], gemLockList: [] };
    this.save();
  }

  private getPiece(piece: string): PieceGemData | undefined {
    return this.getDataByKey('equipment_gem_list', {})[piece];
  }

  getEquipmentInlayGemData(piece: string): (string | null)[] | undefined {
    return this.getPiece(piece)?.gemList;
  }

  /** The highest slot that is open at the level of a piece. Slot 0 always is. */
  getEquipmentGemUnlcokProccess(piece: string): number {
    const equipment = Utils.getRootModel('EquipmentMgr');
    const row = this.ConfigMgr.getEquipmentConfig(equipment?.getEquipmentConfigId(piece) ?? '');
    const levels = parseNames(row?.GemLimit).map((entry) => Number(entry.split(';')[1]));
    const last = levels.map((level) => level <= equipment!.getEquipmentLevel(piece)).lastIndexOf(true);
    return Math.max(0, last);
  }

  /** None for a piece without a record. */
  private getOpenSlots(piece: string): number[] {
    const length = this.getPiece(piece) ? this.getEquipmentGemUnlcokProccess(piece) + 1 : 0;
    return Array.from({ length }, (_, slot) => slot);
  }

  /** Where a new stone may go, also over an old one. */
  getInlayPos(piece: string): number[] {
    return this.getOpenSlots(piece).filter((slot) => !this.isLockGem(piece, slot));
  }

  getInlayCount(piece: string): number {
    return this.getOpenSlots(piece).filter((slot) => this.getPiece(piece)!.gemList[slot]).length;
  }

  getLockCount(piece: string): number {
    return this.getOpenSlots(piece).filter((slot) => this.isLockGem(piece, slot)).length;
  }

  isLockGem(piece: string, slot: number): boolean {
    return Boolean(this.getPiece(piece)?.gemLockList[slot]);
  }

  /** How many slots may be locked depends on the kind of piece. Whoever offers a lock asks first. */
  canLockGem(piece: string, slot: number): boolean {
    const kind = Utils.getRootModel('EquipmentMgr')?.getEquipmentConfigId(piece) ?? '';
    return slot < (this.ConfigMgr.getEquipmentConfig(kind)?.LimitNum ?? 0);
  }

  getEquipmentGemBuffs(piece: string): string[] {
    return (this.getPiece(piece)?.gemList ?? []).flatMap((gemId) => this.getGemBuff(gemId ?? '') ?? []);
  }

  // Setting and locking

  /** In wood; it rises with the stones and locks that the piece has. */
  getInlayCost(piece: string): number {
    return 5 + 4 * upTo(this.getInlayCount(piece)) + 2 * upTo(this.getLockCount(piece));
  }

  getLockCost(piece: string): number {
    return 20 + 5 * upTo(this.getInlayCount(piece)) + 20 * upTo(this.getLockCount(piece));
  }

  /** Chance chooses the slot; a stone that was there is lost. */
  inlayGem(piece: string, stone: string): void {
    const gem = this.getGemList()[stone];
    const slots = this.getInlayPos(piece);
    if (!gem) Utils.showTip('找不到对应符石');
    else if (slots.length === 0) Utils.showTip('当前没有镶嵌槽位');
    else if (this.payWood(this.getInlayCost(piece))) {
      this.removeGem(stone);
      this.getPiece(piece)!.gemList[slots[Utils.random(slots.length) - 1]!] = gem.gemId;
      this.save();
      this.emit('EQUIPMENT_GEM_INLAY_OVER');
    }
  }

  /** Unlocking is free. */
  lockOrUnlockGem(piece: string, slot: number): void {
    const { gemList, gemLockList } = this.getPiece(piece) ?? { gemList: [], gemLockList: [] };
    const isLocked = this.isLockGem(piece, slot);
    if (!gemList[slot]) Utils.showTip('当前词条没有镶嵌符石');
    else if (isLocked || this.payWood(this.getLockCost(piece))) {
      gemLockList[slot] = isLocked ? 0 : 1;
      this.save();
      this.emit('EQUIPMENT_GEM_LOCK_UPDATA');
    }
  }

  private payWood(amount: number): boolean {
    const isPaid = Utils.getRootModel('ItemMgr')!.deductItem(ItemId.Wood, amount);
    if (!isPaid) Utils.showTip('木头不足');
    return isPaid;
  }
}
