// Equipment owned by the player. Each piece has a unique id ("e_3"), which is never reused.
import { Define } from '../../core/Define';
import { ItemId } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import { findNumber, numberedCells, parseItems, parseNames } from '../../data/cells';
import { DataModule } from '../../data/DataModule';
import type { EquipmentRow } from '../../tables/items/EquipmentNewConfig';
import type { EquipmentLevelRow } from '../../tables/items/equipmentLevels';

/** Saved as is. */
export interface EquipmentData {
  equipmentId: string;
  level: number;
  /** Experience towards the next level. */
  exp: number;
}

/** A piece as an item, with its level for display. */
export interface PieceItem extends ItemRecord {
  level: number;
}

export interface UnwornPiece {
  id: string;
  equipmentId: string;
  level: number;
  weight: number;
}

interface EquipmentRecord {
  /** Last number used for an id. */
  unique_id: number;
  equipment_list: Record<string, EquipmentData>;
}

const PROPERTIES: Record<string, string> = { attack: '攻击力 ', defence: '防御 ', maxHp: '生命值 ' };
const PIECE = 'e_';

export class EquipmentMgr extends DataModule<EquipmentRecord> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.EquipmentMgr;
  /** Refund for the last removed piece, until it is shown. */
  private refund: ItemRecord[] = [];

  override onLoad(): void {
    super.onLoad();
    this.on('CHECK_RETURN_EQUIP_RESOURCE', this.showRefund);
  }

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

  /** Returns the id of the new piece. */
  addEquipment(equipmentId: string): string {
    // In a damaged save, the counter can be lower than the existing ids.
    const numbers = Object.keys(this.pieces).map((piece) => Number(piece.slice(PIECE.length)) || 0);
    const number = Math.max(this.getDataByKey('unique_id', 0), ...numbers) + 1;
    const piece = `${PIECE}${number}`;
    this.setDataByKey('unique_id', number);
    this.pieces[piece] = { equipmentId, level: 1, exp: 0 };
    Utils.getRootModel('EquipmentGemMgr')?.addEquipmentGem(piece);
    this.save();
    this.emit('ON_EQUIPMENT_ADD', equipmentId);
    return piece;
  }

  /** Refunds the experience spent on it, as minerals. */
  removeEquipment(piece: string): boolean {
    const data = this.getEquipmentData(piece);
    if (!data) return false;
    const refund = this.getReturnItems(piece);
    delete this.pieces[piece];
    if (refund.length > 0) {
      this.refund = refund;
      this.items.addItems(refund);
    }
    this.emit('REMOVE_EQUIPMENT', piece);
    this.save();
    return true;
  }

  /** Refund for a piece; empty if it was never upgraded. */
  getReturnItems(piece: string): ItemRecord[] {
    const data = this.getEquipmentData(piece);
    return data && data.level > 1 ? this.getRefund(data) : [];
  }

  /** Uses the most valuable minerals first; a remainder below the smallest one is lost. */
  private getRefund({ equipmentId, level, exp }: EquipmentData): ItemRecord[] {
    const spent = parseItems(this.levelRow(equipmentId, level)?.returnResource);
    let worth = spent.reduce((sum, { quantity }) => sum + quantity, exp);
    return [...Define.ORE_WORTH].reverse().flatMap(({ id, UpgradeWorth }) => {
      const quantity = Math.floor(worth / UpgradeWorth);
      worth -= quantity * UpgradeWorth;
      return quantity > 0 ? [{ id, quantity }] : [];
    });
  }

  private showRefund(): void {
    const itemList = this.refund;
    this.refund = [];
    if (itemList.length === 0) return;
    ui.openPanel('CommonRewardPanel', { titleLabel: '材料返还', itemList, zIndex: Define.UI_POP_PANEL_ZINDEX + 1 });
  }

  private get items() {
    return Utils.getRootModel('ItemMgr')!;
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

  getMaxLevel(piece: string): number {
    return this.rowOf(piece)?.maxLevel ?? 0;
  }

  isEquipmentLevelMax(piece: string): boolean {
    return this.isEquipmentOwnd(piece) && !this.hasNextLevel(piece);
  }

  hasNextLevel(piece: string): boolean {
    return this.getEquipmentLevel(piece) < this.getMaxLevel(piece);
  }

  private rowOf(piece: string): EquipmentRow | undefined {
    return this.ConfigMgr.getEquipmentConfig(this.getEquipmentConfigId(piece) ?? '');
  }

  canUpgradeEquipment(piece: string): boolean {
    const data = this.getEquipmentData(piece);
    const price = data && this.levelRow(data.equipmentId, data.level)?.upgradeExp;
    return !!price && this.hasNextLevel(piece) && data.exp >= price;
  }

  canAddEquipmentXp(piece: string, items: readonly ItemRecord[] = []): boolean {
    return items.length > 0 && this.hasNextLevel(piece);
  }

  /** Spends the items on its experience. Returns true if they were taken. */
  addEquipmentXp(piece: string, items: readonly ItemRecord[]): boolean {
    if (!this.canAddEquipmentXp(piece, items)) return false;
    if (!this.items.deductItems(items, { fail: Utils.showTip })) return false;
    const data = this.getEquipmentData(piece)!;
    for (const { id, quantity } of items) data.exp += this.getExpValue(id) * quantity;
    this.save();
    if (this.canUpgradeEquipment(piece)) this.upgradeEquipment(piece);
    else this.emit('UPDATE_HERO_EQUIPMENT', piece);
    return true;
  }

  /** Upgrades by as many levels as the experience allows. What is left at the level cap is part of the refund. */
  upgradeEquipment(piece: string): void {
    if (!this.canUpgradeEquipment(piece)) return;
    const data = this.getEquipmentData(piece)!;
    while (this.canUpgradeEquipment(piece)) {
      data.exp -= this.levelRow(data.equipmentId, data.level)!.upgradeExp;
      data.level++;
    }
    this.save();
    this.emit('ON_EQUIPMENT_LEVEL_UP', piece);
    this.emit('UPDATE_HERO_EQUIPMENT');
  }

  /** Experience from one item. */
  getExpValue(itemId: string): number {
    return findNumber(parseNames(this.ConfigMgr.getItemConfig(itemId)?.params), 'UpgradeWorth') ?? 0;
  }

  /** Pieces that the hero doesn't wear, best first. */
  getEquipmentList(hero: string): UnwornPiece[] {
    const heroes = Utils.getRootModel('HeroMgr');
    const unworn = hero ? Object.entries(this.pieces).filter(([id]) => !heroes?.isEquipmentEquip(id, hero)) : [];
    return unworn
      .map(([id, { equipmentId, level }]) => {
        return { id, equipmentId, level, weight: this.getEquipmentSortWeight(equipmentId, level) };
      })
      .sort((a, b) => b.weight - a.weight);
  }

  /** Upgraded pieces first, then by quality, type and kind. */
  getEquipmentSortWeight(equipmentId: string, level: number): number {
    const { quality = '', type = '', sortWeight } = this.ConfigMgr.getEquipmentConfig(equipmentId) ?? {};
    const ofQuality = 100_000 * (Define.ITEM_QUALITY_SORT_WEIGHT[quality] ?? 0);
    const ofType = 10_000 * (Define.EQUIPMENT_SORT_WEIGHT[type] ?? 0);
    return (level > 1 ? 1_000_000 : 0) + ofQuality + ofType + 100 * (sortWeight || 1) + level;
  }

  /** As single pieces, which can be spent. */
  getOwnedEquipmentItemList(): PieceItem[] {
    return Object.entries(this.pieces).map(([params, { level }]) => {
      return { id: ItemId.OWNED_EQUIPMENT, quantity: 1, params, level };
    });
  }

  /** As items of their kind, for display. */
  getEquipmentItemList(): (PieceItem & { equipId: string })[] {
    return Object.entries(this.pieces).map(([equipId, { equipmentId, level }]) => {
      return { id: ItemId.EQUIPMENT, quantity: 1, params: equipmentId, level, equipId };
    });
  }

  /** Number of owned pieces of a type and kind; "*" means any kind. */
  getHasEquip(type: string, id: string): number {
    if (!type || !id) return 0;
    const isWanted = ({ equipmentId }: EquipmentData) =>
      (id === '*' || id === equipmentId) && this.ConfigMgr.getEquipmentConfig(equipmentId)?.type === type;
    return Object.values(this.pieces).filter(isWanted).length;
  }

  /** Uses the last row for higher levels. */
  private levelRow(equipmentId: string, level: number): EquipmentLevelRow | undefined {
    const levels = this.ConfigMgr.getEquipmentLevelConfig(equipmentId) ?? [];
    return levels[Math.min(level, levels.length) - 1];
  }

  /** Cells such as "attack;30". Level 1 has index 0. */
  getEquipmentOptions(equipmentId: string, index: number): string[] {
    return numberedCells(this.levelRow(equipmentId, index + 1) ?? {}, 'options_');
  }

  getPropertyByEquipmentId(id: string, level: number): { properties: Record<string, number>; buffList: string[] } {
    const options = this.getEquipmentOptions(id, level - 1).map((cell) => cell.split(';'));
    return {
      properties: Object.fromEntries(options.map(([name = '', value]) => [name, Number(value) || 0])),
      buffList: parseNames(this.ConfigMgr.getEquipmentConfig(id)?.buffList),
    };
  }

  /** Description of a buff; empty for helper buffs, whose text is missing or "0". */
  describeBuff(id: string): string {
    const words = this.ConfigMgr.getBuffDesc(id);
    return words === undefined || words === '0' ? '' : words;
  }

  /** Despite its name: buffs of the piece itself, not of its stones. */
  getEquipmentGemBuffs(piece: string): string[] {
    return parseNames(this.rowOf(piece)?.buffList);
  }

  /** Description with a line for each property and buff. */
  getPropertyDataByEquipmentId(id: string, level: number): string {
    const { properties, buffList } = this.getPropertyByEquipmentId(id, level);
    const known = Object.entries(properties).filter(([name]) => this.analysisProperties(name));
    const buffs = buffList.map((buff) => this.describeBuff(buff));
    return [...known.map(([name, value]) => `${this.analysisProperties(name)}${value}`), ...buffs.filter(Boolean)].join(
      '\n',
    );
  }

  getEquipmentItemDesc(piece: string, equipmentId: string): string {
    return this.isEquipmentOwnd(piece)
      ? this.getPropertyDataByEquipmentId(equipmentId, this.getEquipmentLevel(piece))
      : '';
  }

  /** Display name of a property. */
  analysisProperties(name: string): string {
    return PROPERTIES[name] ?? '';
  }
}
