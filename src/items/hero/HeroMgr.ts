// The player's heroes outside of fights: levels, equipment and selected ultimate skill.
import { Define } from '../../core/Define';
import type { EquipmentBoxType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { parseItems, parseKind } from '../../data/cells';
import { DataModule } from '../../data/DataModule';
import type { UltSkillRow } from '../../tables/battle/UltSkillConfig';
import type { HeroDegreeRow } from '../../tables/items/hero_1_degree_config';
import type { HeroLevelRow } from '../../tables/items/hero_1_level_config';
import { openItemAccess } from '../../ui/openItemAccess';
import type { HeroProperties, WornEquipment } from '../types';

/** Saved as is. */
export interface HeroData {
  level: number;
  /** 1 if missing. */
  degreeLevel?: number;
  /** Id of the piece in each slot. */
  equipments: Partial<Record<EquipmentBoxType, string | null>>;
  /** Selected ultimate skill; the default one if missing. */
  skill?: string;
}

/**
 * Each field is registered in `initDataKey` and gets its first value in `initData`.
 */
interface HeroRecord {
  curr_hero: string;
  hero_list: Record<string, HeroData>;
  maxFightPoint: number;
}

/** Row of a level or degree. Both have the costs in the same columns, and may have a reward. */
type StepRow = HeroLevelRow | HeroDegreeRow;
type PriceColumn = 'upgradeUseResource' | 'upgradeUseMaterial';

const UNKNOWN_HERO = '找不到英雄信息';

export class HeroMgr extends DataModule<HeroRecord> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.HeroMgr;

  override onLoad(): void {
    super.onLoad();
    this.on('UPDATE_FIGHT_POINT', this.onFightPoint);
    this.on('REMOVE_EQUIPMENT', this.onEquipmentRemoved);
  }

  override getModuleVersion(): number {
    // Compared with the saved version in `onModuleVersionChanged`, which upgrades older saves.
    return 2;
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('curr_hero');
    this.addDataKey('hero_list');
    this.addDataKey('maxFightPoint');
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('curr_hero', Define.DEFAULT_HERO);
    // Has to be there before `addHero`, which looks the hero up in this list and writes into it.
    this.setDataByKey('hero_list', {});
    this.initIntData('maxFightPoint', 0);
    this.addHero(Define.DEFAULT_HERO);
  }

  /** Repairs a damaged `curr_hero`; otherwise the player would never get her hero back. */
  override onDataLoaded(): void {
    if (this.getHeroData(this.curr_hero)) return;
    // The damaged entry is backed up before the lines below change it.
    this.DataMgr.backUpEntry(this.moduleName);
    // Does nothing if she is still in the list, so her progress is kept. Comes before the switch,
    // so that listeners of `CURR_HERO_CHANGED` find her data.
    this.addHero(Define.DEFAULT_HERO);
    this.curr_hero = Define.DEFAULT_HERO;
  }

  /** Before version 2, ultimate skills couldn't be selected. */
  override onModuleVersionChanged(saved: number, current: number): void {
    super.onModuleVersionChanged(saved, current);
    const hero = this.getHeroData(Define.DEFAULT_HERO);
    if (saved < 2 && hero) hero.skill = Define.DEFAULT_ULT_SKILL;
  }

  addHero(hero: string): void {
    // Adding an owned hero again must not reset her level and equipment.
    if (this.getHeroData(hero)) return;
    // Changes the stored list in place, which is why `save` has to follow.
    this.getDataByKey('hero_list', {})[hero] = { level: 1, degreeLevel: 1, equipments: {} };
    this.save();
    this.emit('ON_HERO_ADD', hero);
  }

  get curr_hero(): string {
    return this.getDataByKey('curr_hero', Define.DEFAULT_HERO);
  }

  set curr_hero(hero: string) {
    this.setDataByKey('curr_hero', hero, true);
    this.emit('CURR_HERO_CHANGED', hero);
  }

  /**
   * Returns the stored object itself, not a copy: whoever changes it must call `save` afterwards,
   * as the methods below do.
   */
  getHeroData(hero: string): HeroData | undefined {
    return this.getDataByKey('hero_list', {})[hero];
  }

  /**
   * 0 means that the hero isn't owned.
   */
  getHeroLevel(hero: string): number {
    return this.getHeroData(hero)?.level ?? 0;
  }

  getCurrHeroLevel(): number {
    return this.getHeroLevel(this.curr_hero);
  }

  hasNextLevel(hero: string): boolean {
    return this.ConfigMgr.getHeroLevelConfig(hero, this.getHeroLevel(hero) + 1) !== undefined;
  }

  /** Returns a new object each time. Used by fights and panels. */
  getHeroProperties(hero: string): HeroProperties {
    // A hero who isn't owned is described as level 1, degree 1, without equipment.
    const { level = 1, degreeLevel = 1, equipments = {}, skill } = this.getHeroData(hero) ?? {};
    const properties = this.ConfigMgr.getCharacterProperties(this.characterOf(hero, degreeLevel))!;
    // The row of the level replaces the basic figures of the character instead of adding to them;
    // those count only if the level has no row.
    const { attack, defence, maxHp } = this.ConfigMgr.getHeroLevelConfig(hero, level) ?? properties;
    const worn = this.getHeroEquipmentsProperties(hero);
    const buffs = Object.values(equipments).flatMap((piece) => this.equipment?.getEquipmentGemBuffs(piece ?? '') ?? []);
    // The character's properties come first, so that the fields after them win. `buffList` becomes
    // a new array, because adding to the existing one would change the character's own list.
    return {
      ...properties,
      attack: attack + (worn.attack ?? 0),
      defence: defence + (worn.defence ?? 0),
      maxHp: maxHp + (worn.maxHp ?? 0),
      buffList: [...properties.buffList, ...buffs],
      ultSkill: skill || Define.DEFAULT_ULT_SKILL,
      level,
      weapon: equipments.weapon ?? undefined,
    };
  }

  getCurrHeroProperties(): HeroProperties {
    return this.getHeroProperties(this.curr_hero);
  }

  /** Sums of all worn equipment, by property. */
  getHeroEquipmentsProperties(hero: string): Record<string, number> {
    const sums: Record<string, number> = {};
    for (const box of Object.keys(this.getHeroData(hero)?.equipments ?? {}) as EquipmentBoxType[]) {
      const worn = this.getHeroEquipmentInfo(hero, box);
      // Empty slots and pieces that no longer exist give null and add nothing. `worn` can only
      // come from the equipment module, so the module is present here.
      if (worn) Utils.mergeTable(sums, this.equipment!.getPropertyByEquipmentId(worn.id, worn.level).properties);
    }
    return sums;
  }

  /** Higher degrees refer to figures that don't exist, and use the first one instead. */
  private characterOf(hero: string, degree: number): string {
    // Degree 2 gives the rows of degrees 2 and 1, in this order of preference; missing rows drop
    // out in the next step.
    const rows = [degree, 1].map((d) => this.ConfigMgr.getHeroDegreeConfig(hero, d));
    const ids = rows.flatMap((row) => (row ? [row.characterId] : []));
    // The first character that exists wins. If neither does, the hero's own id serves as the
    // character id.
    return ids.find((id) => this.ConfigMgr.getCharacterConfig(id)) ?? hero;
  }

  /** Highest fight power that any hero ever had. */
  getMaxFightPoint(): number {
    return this.getIntData('maxFightPoint');
  }

  private onFightPoint(fightPoint: number): void {
    // Compared as whole numbers, so a rise from 1455.2 to 1455.9 saves nothing.
    const whole = Math.floor(fightPoint);
    if (whole > this.getMaxFightPoint()) this.setIntData('maxFightPoint', whole, true);
  }

  /** Cost of reaching `level`; undefined above the level cap. */
  getUpgradeItem(hero: string, level: number, column: PriceColumn): ItemRecord[] | undefined {
    const row = this.ConfigMgr.getHeroLevelConfig(hero, level);
    return row && parseItems(row[column]);
  }

  /**
   * Undefined if the hero has no such degree, as with levels.
   */
  getUpgradeDegreeItem(hero: string, degree: number, column: PriceColumn): ItemRecord[] | undefined {
    const row = this.ConfigMgr.getHeroDegreeConfig(hero, degree);
    return row ? parseItems(row[column]) : undefined;
  }

  /** If an item is missing, opens the panel that says where to get it. */
  canUpgradeHero(hero: string, level: number): boolean {
    const row = this.ConfigMgr.getHeroLevelConfig(hero, level);
    if (!row) Utils.showTip('英雄等级已满级');
    // The check for degrees below passes no `failGoto`, so a missing item opens no panel there.
    return !!row && this.items.canDeductItems(priceOf(row), { failGoto: openItemAccess });
  }

  upgradeHero(hero: string): void {
    const data = this.getHeroData(hero);
    // A missing level counts as 1, so the next one is 2.
    const level = (data?.level || 1) + 1;
    if (!data || !this.canUpgradeHero(hero, level)) return;
    const row = this.ConfigMgr.getHeroLevelConfig(hero, level)!;
    // The level is set in a callback, so that `take` can collect the price first. The row exists,
    // because `canUpgradeHero` has just found it.
    if (this.take(row, () => (data.level = level))) this.emit('HERO_LEVEL_UP', hero, level);
  }

  canUpgradeDegreeHero(hero: string, degree: number): boolean {
    const row = this.ConfigMgr.getHeroDegreeConfig(hero, degree);
    if (!row) Utils.showTip('英雄星级已满级');
    return !!row && this.items.canDeductItems(priceOf(row));
  }

  upgradeDegreeHero(hero: string): void {
    const data = this.getHeroData(hero);
    const degree = (data?.degreeLevel || 1) + 1;
    if (!data || !this.canUpgradeDegreeHero(hero, degree)) return;
    const row = this.ConfigMgr.getHeroDegreeConfig(hero, degree) as HeroDegreeRow;
    // The same event as for levels, but without hero and level, so its listeners can't count on
    // those arguments.
    if (this.take(row, () => (data.degreeLevel = degree))) this.emit('HERO_LEVEL_UP');
  }

  /** Pays for an upgrade, applies it and grants its reward. */
  private take(row: StepRow, step: () => void): boolean {
    // If the price can't be taken, the hero stays as she was and no reward is given.
    if (!this.items.deductItems(priceOf(row))) return false;
    step();
    // Saved before the reward is granted, so handlers of the reward already see the new level or
    // degree.
    this.save();
    // Level 30, for instance, brings an ultimate skill this way. Rows without a reward are
    // skipped.
    const reward = parseKind(row.reward1, ';');
    if (reward) this.items.addItems([reward]);
    return true;
  }

  private get items() {
    return Utils.getRootModel('ItemMgr')!;
  }

  private get equipment() {
    return Utils.getRootModel('EquipmentMgr');
  }

  /** Without `piece`, empties the slot. Doesn't check whether the piece is worn already; its caller must. */
  setHeroEquipment(hero: string, box: EquipmentBoxType, piece?: string): void {
    const data = this.getHeroData(hero);
    // The message tells which is missing: the hero or the slot.
    if (!data || !box) {
      Utils.showTip(data ? '更换装备失败' : UNKNOWN_HERO);
      return;
    }
    // An emptied slot stays in the record as null, so readers must expect null as well as a
    // missing key.
    data.equipments[box] = piece || null;
    this.save();
    this.emit('UPDATE_HERO_EQUIPMENT');
    this.emit('CHANGE_HERO_EQUIPMENT');
  }

  isEquipmentEquip(piece: string, hero = this.curr_hero): boolean {
    return Object.values(this.getHeroData(hero)?.equipments ?? {}).includes(piece);
  }

  getHeroEquipmentInfo(hero: string, box: EquipmentBoxType): WornEquipment | null {
    const data = this.equipment?.getEquipmentData(this.getHeroData(hero)?.equipments[box] ?? '');
    // Null both for an empty slot and for a piece whose data is gone. The id returned is that of
    // the kind, not of the piece.
    return data ? { id: data.equipmentId, level: data.level } : null;
  }

  getCurrHeroWeapon(): WornEquipment | null {
    return this.getHeroEquipmentInfo(this.curr_hero, 'weapon');
  }

  /** 1 if the current hero wears something there. */
  getEquipEquipment(box: string): number {
    const data = this.getHeroData(this.curr_hero);
    if (!data) Utils.showTip(UNKNOWN_HERO);
    // Goes by the saved id alone, without asking whether the piece still exists.
    return data?.equipments[box as EquipmentBoxType] ? 1 : 0;
  }

  getUnEquipEquipment(box: string): number {
    // Turns 1 into 0 and 0 into 1, so an unknown hero counts as having the slot free.
    return 1 - this.getEquipEquipment(box);
  }

  private onEquipmentRemoved(piece: string): void {
    // The saved slots themselves, so the nulls set below go straight into the data.
    const { equipments = {} } = this.getHeroData(this.curr_hero) ?? {};
    const boxes = Object.keys(equipments) as EquipmentBoxType[];
    const emptied = boxes.filter((box) => equipments[box] === piece);
    // Most removed pieces may not be worn; those cause neither a save nor an event.
    if (emptied.length === 0) return;
    for (const box of emptied) equipments[box] = null;
    this.save();
    this.emit('EQUIPED_EQUIPMENT_REMOVE', piece);
  }

  getHeroULTSkillList(hero: string): Record<string, UltSkillRow> {
    return this.ConfigMgr.getHeroSkillConfig(hero);
  }

  /**
   * The hero is ignored, because skills belong to the player. Without the skill module, nothing
   * counts as unlocked.
   */
  getHeroULTSkillUnlock(_hero: string, skill: string): boolean {
    return Utils.getRootModel('ULTSkillMgr')?.hasULTSkill(skill) ?? false;
  }

  /** Level that unlocks the skill; 0 if none does. */
  getHeroULTSkill(hero: string, skill: string): number {
    const rows = this.ConfigMgr.getHeroALLLevelConfig(hero) ?? [];
    // Searches the level rewards for the one whose parameters name the skill; "hero_ultskill_a1"
    // is the reward of level 30, so it gives 30.
    return rows.find(({ reward1 }) => parseKind(reward1, ';')?.params === skill)?.level ?? 0;
  }

  getHeroULTSkillIsActive(hero: string, skill: string): boolean {
    // Uses the same default as `getHeroProperties`, so the skill marked as active is the one used
    // in a fight.
    return (this.getHeroData(hero)?.skill || Define.DEFAULT_ULT_SKILL) === skill;
  }

  /** Doesn't check whether the skill is owned; its caller must. */
  setHeroULTSkill(hero: string, skill: string): void {
    const data = this.getHeroData(hero);
    if (!data) return;
    data.skill = skill;
    this.save();
    this.emit('HERO_ULT_SKILL_SELECT');
  }
}

/**
 * Joins both costs into one list, so that a single call checks or takes the whole price.
 */
function priceOf({ upgradeUseResource, upgradeUseMaterial }: StepRow): ItemRecord[] {
  return [...parseItems(upgradeUseResource), ...parseItems(upgradeUseMaterial)];
}
