// Rune stones: loose ones ("eg_1"), and those set into the slots of equipment. Setting and locking cost wood.
import { ItemId } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { parseNames } from '../../data/cells';
import { DataModule } from '../../data/DataModule';
import type { EquipmentGemRow } from '../../tables/items/EquipmentGemConfig';

/** Saved as is. Both lists are indexed by slot. */
export interface PieceGemData {
  gemList: (string | null)[];
  /** 1: locked, so that no other stone can replace it. */
  gemLockList: (number | null)[];
}

interface GemRecord {
  gem_list: Record<string, { gemId: string }>;
  /** Last number used for the id of a stone. */
  gem_id: number;
  equipment_gem_list: Record<string, PieceGemData>;
}

/** Sum 1 + 2 + … + n. */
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

  /** Creates a new id on each call. */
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

  /** Creates the record of a new piece. */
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

  /** Highest slot unlocked at the piece's level. Slot 0 always is. */
  getEquipmentGemUnlcokProccess(piece: string): number {
    const equipment = Utils.getRootModel('EquipmentMgr');
    const row = this.ConfigMgr.getEquipmentConfig(equipment?.getEquipmentConfigId(piece) ?? '');
    const levels = parseNames(row?.GemLimit).map((entry) => Number(entry.split(';')[1]));
    const last = levels.map((level) => level <= equipment!.getEquipmentLevel(piece)).lastIndexOf(true);
    return Math.max(0, last);
  }

  /** Empty for a piece without a record. */
  private getOpenSlots(piece: string): number[] {
    const length = this.getPiece(piece) ? this.getEquipmentGemUnlcokProccess(piece) + 1 : 0;
    return Array.from({ length }, (_, slot) => slot);
  }

  /** Slots for a new stone, including those whose stone would be replaced. */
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

  /** The lockable slots depend on the kind of piece. `lockOrUnlockGem` doesn't check this; its caller must. */
  canLockGem(piece: string, slot: number): boolean {
    const kind = Utils.getRootModel('EquipmentMgr')?.getEquipmentConfigId(piece) ?? '';
    return slot < (this.ConfigMgr.getEquipmentConfig(kind)?.LimitNum ?? 0);
  }

  getEquipmentGemBuffs(piece: string): string[] {
    return (this.getPiece(piece)?.gemList ?? []).flatMap((gemId) => this.getGemBuff(gemId ?? '') ?? []);
  }

  /** Wood. Rises with the number of stones and locks. */
  getInlayCost(piece: string): number {
    return 5 + 4 * upTo(this.getInlayCount(piece)) + 2 * upTo(this.getLockCount(piece));
  }

  getLockCost(piece: string): number {
    return 20 + 5 * upTo(this.getInlayCount(piece)) + 20 * upTo(this.getLockCount(piece));
  }

  /** Uses a random slot; a stone that was there is lost. */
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
