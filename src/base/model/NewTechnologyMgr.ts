// Research: the technologies of each class of buildings, and their effects.
import { Define } from '../../core/Define';
import type { EncryptArray } from '../../core/EncryptArray';
import { ItemId } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { LogicTimer } from '../../core/LogicTimer';
import { Utils } from '../../core/Utils';
import { findNumber, numberedCells, parseIds, parseItems } from '../../data/cells';
import { getElapsed } from '../../data/getElapsed';
import { NewDataModule } from '../../data/NewDataModule';
import type { Callbacks } from '../../items/types';
import type { TechnologyLevelRow } from '../../tables/base/technologyLevels';
import { watchVideo } from '../../ui/rewards/watchVideo';
import { getGemPrice } from './getGemPrice';
import { RoomTechnologyData, type RoomTechnologyRecord } from './RoomTechnologyData';
import type { TechnologyData, TechnologyRecord } from './TechnologyData';

/**
 * Each room has its own list of entries with a level and a start time, and a start time other than
 * 0 marks running research. `onTechnologyUpgrade` pays and sets it, `checkAllTechnologyTime` waits
 * for the end, and `onTechnologyUpgradeOver` raises the level. Other managers read the effects
 * through `checkTechnologyPower`.
 */
export class NewTechnologyMgr extends NewDataModule<{ tech: RoomTechnologyRecord[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.NewTechnologyMgr;
  /**
   * Filled on first use, for the room that is current at that moment.
   */
  private technologies: Map<string, string[]> | undefined;
  private readonly levels = new Map<string, readonly TechnologyLevelRow[]>();
  /**
   * Keyed by class and effect, such as "ore:subPickTime".
   */
  private readonly sources = new Map<string, readonly string[]>();

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('tech', RoomTechnologyData);
  }

  override onDataLoaded(): void {
    // Finishes research that became due while the game was closed, and sets the timer for the
    // rest.
    this.checkAllTechnologyTime();
  }

  // Available technologies

  /** Technologies of each class, in the order of the table. */
  getTechnologies(): ReadonlyMap<string, readonly string[]> {
    if (this.technologies) return this.technologies;
    this.technologies = new Map();
    for (const [id, row] of Object.entries(this.ConfigMgr.getUnitTechnologyConfig())) {
      if (row.roomId !== this.roomId) continue;
      // One technology can serve several classes, and is then listed, and researched, separately
      // under each.
      for (const unitClass of parseIds(row.unitClass)) {
        this.technologies.set(unitClass, [...(this.technologies.get(unitClass) ?? []), id]);
      }
    }
    return this.technologies;
  }

  /** Classes that have technologies, in display order. */
  getTechTagList(): { id: string; sortWeight: number }[] {
    const rows = this.ConfigMgr.getUnitRoomUiConfig(this.roomId);
    const classes = [...this.getTechnologies().keys()];
    // Classes without a weight count as 0. Equal weights keep the order of the table, as the sort
    // is stable.
    return classes
      .map((id) => ({ id, sortWeight: rows?.[id]?.sortWeight ?? 0 }))
      .sort((a, b) => a.sortWeight - b.sortWeight);
  }

  isRoomHasTechnology(unitClass: string, id: string): boolean {
    return this.getTechnologies().get(unitClass)?.includes(id) ?? false;
  }

  /** Rows of all levels, starting with level 1. */
  getTechnologyLvList(id: string): readonly TechnologyLevelRow[] {
    // An empty result is cached as well, so an unknown id is looked up just once.
    if (!this.levels.has(id)) {
      const tag = this.ConfigMgr.getUnitTechnologyConfig()[id]?.publicTag;
      const rows = this.ConfigMgr.getUnitTechnologyLevelConfig(id) ?? [];
      this.levels.set(
        id,
        rows.filter(({ publicTag }) => publicTag === tag),
      );
    }
    return this.levels.get(id)!;
  }

  /**
   * Level 1 is at index 0. Level 0 and levels past the end give undefined, which callers take as
   * "no such level".
   */
  private getLevelRow(id: string, level: number): TechnologyLevelRow | undefined {
    return this.getTechnologyLvList(id)[level - 1];
  }

  isHasNextTechnology(unitClass: string, id: string): boolean {
    return this.getLevelRow(id, this.getTechnologyLv(unitClass, id) + 1) !== undefined;
  }

  /**
   * `level` is the level to be reached, so callers pass the current one plus 1.
   */
  getTechnologyUpgradeItem(id: string, level: number): ItemRecord[] {
    return parseItems(this.getLevelRow(id, level)?.upgradeUseResource);
  }

  getTechnologyUpgradeCondition(id: string, level: number): string {
    return this.getLevelRow(id, level)?.unlockCondition ?? '';
  }

  /** Research level that unlocks a technology level, as shown to players: "tecUnitLv::3" is met at level 2. */
  getNeededResearchLevel(id: string, level: number): number {
    // Splitting "tecUnitLv::3" puts "3" at index 2. An empty condition falls back to 1, which
    // gives 0.
    return Number(this.getTechnologyUpgradeCondition(id, level).split(':')[2] ?? 1) - 1;
  }

  /** Seconds. Even without the technology that shortens research, 1 % is saved. */
  getTechnologyUpgradeTime(id: string, level: number): number {
    // `||` replaces 0 as well as a missing value by 1, and the cap of 100 keeps the time from
    // turning negative. A level of 600 seconds with 25 % spared takes 450.
    const spared = Math.min(this.checkTechnologyPower('technology', 'technologySubTime') || 1, 100);
    return ((this.getLevelRow(id, level)?.upgradeTime ?? 0) * (100 - spared)) / 100;
  }

  // Researched levels

  private get roomId(): string {
    return String(Utils.getRootModel('NewUnitMgr')?.getRoomIndex() ?? 1);
  }

  /**
   * Undefined until the first research in this room, when `updateTechnology` adds the room.
   */
  private get entries(): EncryptArray<TechnologyData> | undefined {
    const rooms = this.getDataObj<EncryptArray<RoomTechnologyData>>('tech');
    const room = rooms?.getItemByFunc((data) => data.getDataValue('room_id') === this.roomId);
    return room?.getDataObj('tech_arr') as EncryptArray<TechnologyData> | undefined;
  }

  private getEntry(unitClass: string, id: string): TechnologyData | undefined {
    // The class is part of the saved id, so the same technology has its own level in each class.
    return this.entries?.getItemByFunc((entry) => entry.getDataValue('tech_id') === `${unitClass}-${id}`);
  }

  getRoomTech(): TechnologyRecord[] {
    return this.entries?.getValue() ?? [];
  }

  /** 0 if not researched yet. */
  getTechnologyLv(unitClass: string, id: string): number {
    return this.getEntry(unitClass, id)?.getDataValue('level') ?? 0;
  }

  /** Start of the research for the next level, in seconds of server time, or 0. */
  getTechnologyUpgradeState(unitClass: string, id: string): number {
    return this.getEntry(unitClass, id)?.getDataValue('start_time') ?? 0;
  }

  /**
   * Covers three cases: a known technology is changed, a new one joins the room's list, and the
   * first one of a room creates the room along with it.
   */
  private updateTechnology(unitClass: string, id: string, level: number, start_time: number): void {
    const tech_id = `${unitClass}-${id}`;
    const entry = this.getEntry(unitClass, id);
    if (entry) entry.setValue({ level, start_time });
    else if (this.entries) this.entries.push({ tech_id, level, start_time });
    else {
      const rooms = this.getDataObj<EncryptArray<RoomTechnologyData>>('tech')!;
      rooms.push({ room_id: this.roomId, tech_arr: [{ tech_id, level, start_time }] });
    }
    this.save();
  }

  // Research

  canTechnologyUpgrade(
    unitClass: string,
    id: string,
    callbacks?: Callbacks<readonly ItemRecord[]>,
    showsTip = false,
  ): boolean {
    const reason = this.findObstacle(unitClass, id, showsTip);
    if (reason) {
      callbacks?.fail?.(reason);
      return false;
    }
    // The costs are those of the next level, and `success` receives them. Missing items are
    // reported to `failGoto` alone, not to `fail`.
    const costs = this.getTechnologyUpgradeItem(id, this.getTechnologyLv(unitClass, id) + 1);
    if (!Utils.getRootModel('ItemMgr')?.canDeductItems(costs, { failGoto: callbacks?.failGoto })) return false;
    callbacks?.success?.(costs);
    return true;
  }

  /**
   * Returns the first reason that applies, or undefined if research may start. The order matters,
   * as the later checks rely on an id that exists in this class and has a next level. `showsTip`
   * affects the research level alone; the other reasons are just returned.
   */
  private findObstacle(unitClass: string, id: string, showsTip: boolean): string | undefined {
    if (!id) return '未知插件Id';
    if (this.getTechnologyUpgradeState(unitClass, id)) return '插件升级中';
    if (!this.isRoomHasTechnology(unitClass, id)) return '插件不存在';
    if (!this.isHasNextTechnology(unitClass, id)) return '当前等级已经达到最大';
    const next = this.getTechnologyLv(unitClass, id) + 1;
    const condition = this.getTechnologyUpgradeCondition(id, next);
    // Without the condition manager the comparison is with `undefined`, so the condition counts as
    // met.
    if (Utils.getRootModel('GameConditionMgr')?.checkConditions(condition) !== 0) return undefined;
    const reason = `需要研究等级到达${this.getNeededResearchLevel(id, next)}级`;
    if (showsTip) Utils.showTip(reason);
    return reason;
  }

  onTechnologyUpgrade(unitClass: string, id: string, callbacks: Callbacks = {}, showsTip = false): boolean {
    const { success, fail, failGoto } = callbacks;
    // `success` is held back here, because nothing has been paid yet.
    if (!this.canTechnologyUpgrade(unitClass, id, { fail, failGoto }, showsTip)) return false;
    const level = this.getTechnologyLv(unitClass, id);
    if (!Utils.getRootModel('ItemMgr')!.deductItems(this.getTechnologyUpgradeItem(id, level + 1), { fail }))
      return false;
    // The level stays the same while research runs; it is the start time that marks it as begun.
    this.updateTechnology(unitClass, id, level, this.PlatformUtils.getServerTime());
    success?.();
    // Sets the timer for the new research, or finishes it at once if it takes no time.
    this.checkAllTechnologyTime();
    return true;
  }

  /** Seconds; negative if overdue, undefined if it is not being researched. */
  getTechnologyLeftTime(unitClass: string, id: string): number | undefined {
    const entry = this.getEntry(unitClass, id);
    if (!entry?.getDataValue('start_time')) return undefined;
    // Counts the time of the next level, since the entry still holds the old one.
    return this.getTechnologyUpgradeTime(id, entry.getDataValue('level') + 1) - getElapsed(this, entry, 'start_time');
  }

  /** Finishes research that is due, and schedules the next check. */
  checkAllTechnologyTime(): void {
    // One timer serves all running research, so the old one goes before a new one is set.
    LogicTimer.cancelTimer(this.checkAllTechnologyTime, this);
    const running = this.getRoomTech().filter(({ start_time }) => start_time);
    const waits = running.flatMap(({ tech_id }) => {
      // The saved id is split at the hyphen, so neither the class nor the id may contain one.
      const [unitClass = '', id = ''] = tech_id.split('-');
      this.checkTechnologyUpgradeProgress(unitClass, id);
      // Research finished by the line above has no time left to report, and the empty list drops
      // it from the waits.
      return this.getTechnologyLeftTime(unitClass, id) ?? [];
    });
    // Waits for the earliest end, rounded up so that it is due when the timer fires: 12.3 and 80
    // seconds give 13.
    if (waits.length > 0) LogicTimer.startTimer(this.checkAllTechnologyTime, this, Math.ceil(Math.min(...waits)));
  }

  checkTechnologyUpgradeProgress(unitClass: string, id: string): void {
    const left = this.getTechnologyLeftTime(unitClass, id);
    if (left !== undefined && left <= 0) this.onTechnologyUpgradeOver(unitClass, id);
  }

  /**
   * Also called early, after a video or a payment. The timer isn't touched then; when it fires, it
   * just checks what is still running.
   */
  private onTechnologyUpgradeOver(unitClass: string, id: string): void {
    const level = this.getTechnologyLv(unitClass, id) + 1;
    // The new level is saved before the event, so listeners already get its effects. A start time
    // of 0 allows the next research.
    this.updateTechnology(unitClass, id, level, 0);
    this.emit('UPGRADE_TECHNOLOGY_OVER', id, unitClass, level, this.ConfigMgr.getUnitTechnologyConfig()[id]!);
  }

  /** Does nothing if the research has finished before the video, so that the next one isn't shortened by mistake. */
  ontechnologyUpgradeAddSpeed(unitClass: string, id: string): void {
    const begun = this.getTechnologyUpgradeState(unitClass, id);
    watchVideo(Define.EXTRA_REWARD_SCENE.TECHNOLOGY_UPGRADE_ADD_SPEED, () => {
      // The start time identifies the research. Without the check of `begun`, two zeros would
      // match and raise a level that nobody was researching.
      if (begun && this.getTechnologyUpgradeState(unitClass, id) === begun) this.onTechnologyUpgradeOver(unitClass, id);
    });
  }

  /** Returns 0 if the player can't pay or nothing is being researched. */
  ontechnologyUpgradeAddSpeedGem(unitClass: string, id: string): 0 | 1 {
    const left = this.getTechnologyLeftTime(unitClass, id);
    if (left === undefined) return 0;
    const price = { id: ItemId.GEM, quantity: getGemPrice(left) };
    if (
      price.quantity > 0 &&
      !Utils.getRootModel('ItemMgr')?.deductItems([price], { fail: (reason) => Utils.showTip(reason) })
    )
      return 0;
    this.onTechnologyUpgradeOver(unitClass, id);
    return 1;
  }

  // Effects

  /** Effects at a level, like "technologyLevel;2". Levels above the last one have its effects. */
  getTechnologyPowerList(id: string, level: number): string[] {
    // With 5 rows, level 7 reads index 4. Level 0 reads index -1, which has no row, so nothing
    // researched means no effects.
    const rows = this.getTechnologyLvList(id);
    return numberedCells(rows[Math.min(level, rows.length) - 1] ?? {}, 'options_');
  }

  /** Value of the first researched technology that has this key. */
  checkTechnologyPower(unitClass: string, key: string): number | undefined {
    for (const id of this.getSources(unitClass, key)) {
      // Values aren't added up: the order of the table decides between technologies that share a
      // key, and those still at level 0 are passed over.
      const power = findNumber(this.getTechnologyPowerList(id, this.getTechnologyLv(unitClass, id)), key);
      if (power !== undefined) return power;
    }
    return undefined;
  }

  /** Technologies that have this key. Cached, because every building asks many times per second. */
  private getSources(unitClass: string, key: string): readonly string[] {
    const name = `${unitClass}:${key}`;
    let ids = this.sources.get(name);
    if (!ids) {
      const all = this.getTechnologies().get(unitClass) ?? [];
      // Level 1 decides, so a key must be present from the first level on to be found here.
      ids = all.filter((id) => findNumber(this.getTechnologyPowerList(id, 1), key) !== undefined);
      this.sources.set(name, ids);
    }
    return ids;
  }

  /** Level of the research building, starting with 1. */
  getTechnologyUnitLevel(): number {
    // An effect of "technologyLevel;2" makes it level 3, and without the technology it is 1.
    return 1 + (this.checkTechnologyPower('technology', 'technologyLevel') ?? 0);
  }
}
