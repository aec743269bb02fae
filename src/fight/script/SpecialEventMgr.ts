// Offers of the cats in rooms: cards, a blessing, a weapon for some rooms, or the wheel. The fight is paused meanwhile,
// and resumes exactly once, even if the offer can't be shown.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { ItemType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { pickByWeight } from '../../core/helpers/random';
import { Utils } from '../../core/Utils';
import { type OpenParams, ui } from '../../core/ui';
import type { WeightedPoolItem } from '../../data/preparedTables';
import type { SpecialEventsRow } from '../../tables/stage/SpecialEventsConfig';
import type { SpecialEventData, Weapon, WheelEntry } from '../types';
import { isCoinBag } from './coinBags';

/**
 * Ends an offer. Each path through a starter must lead to it, or the fight stays paused.
 */
type Finish = () => void;

/**
 * The order matters, because startDialogEvents reads the cells up to the first empty one.
 */
const OPTIONS = ['option1', 'option2', 'option3', 'option4', 'option5', 'option6'] as const;
const LENT_WEAPON_EFFECT = 'battle_effect_skillRedGhost';
const { ITEM_ID } = Define;

/**
 * An offer starts with startSpecialEvent, which pauses the fight and picks a starter by the row's
 * type. The starter draws the items and opens a panel; the panel reports choices by events or
 * callbacks, and its closing calls finish. What must outlast a room is kept in data, which
 * onRoomFinished counts on and setSpecialEventData restores.
 */
export class SpecialEventMgr extends BaseModule {
  /** Saved with the run. */
  data: SpecialEventData = { chosenBuffList: [], eventInterval: {} };
  /** Where the wheel has stopped. */
  randomResultIndex = 0;

  /**
   * The methods are stored without their object, so they have to be called with this.
   */
  private readonly starters: Record<SpecialEventsRow['type'], (row: SpecialEventsRow, finish: Finish) => void> = {
    dialog: this.startDialogEvents,
    wheelSurf: this.startWheelSurfEvents,
    experience: this.startExperienceEvents,
    experienceNew: this.startExperienceNewEvents,
    buff: this.startBuffEvents,
    climbTowerPassRoom: this.startClimbTowerPassRoom,
  };

  /** Conditions in the table, "name:value:value". */
  private readonly conditions: Record<string, (...values: string[]) => boolean> = {
    videoTimesLess: (count) => (Utils.getRootModel('ExtraRewardMgr')?.video_reward_times ?? 0) < Number(count),
    // An event that hasn't taken place yet counts as infinitely long ago and passes. With a value
    // of 3, the fourth finished room is the first that passes.
    eventInterval: (id = '', rooms) => (this.getEventInterval(id) ?? Number.POSITIVE_INFINITY) > Number(rooms),
    // Without a hero, full health is assumed. A share of 0.3 gives 30 and still passes a limit of
    // 30.
    hpLower: (percent) => 100 * (this.BattleMgr?.getHero()?.getHpPercent() ?? 1) <= Number(percent),
    // "1" demands a stage that has been passed before, "0" one that hasn't.
    stagePassed: (wanted) => Boolean(Number(wanted)) === Boolean(this.BattleMgr?.getRoomMgr()?.isCurrStagePassed()),
  };

  override onLoad(): void {
    this.on('START_SPECIAL_EVENT', this.startSpecialEvent);
    this.on('ON_CHOSEN_SPECIAL_EVENTS_ITEM', this.onChosenSpecialEventsItem);
    this.on('ON_CHOSEN_EXPERIENCE_ITEM', this.onChoseExperienceItem);
    this.on('ON_ROOM_FINISHED', this.onRoomFinished);
  }

  private get BattleMgr() {
    return this.node.get('BattleMgr');
  }

  private get ConfigMgr() {
    return Utils.getRootModel('ConfigMgr');
  }

  // Conditions

  canStartSpeicalEvent(eventId: string): boolean {
    const row = this.ConfigMgr?.getSpecialEventsConfig(eventId);
    // A rate of 0 or none counts as 100.
    if (!row || Utils.random(100) > (row.rate || 100)) return false;
    // During the cooldown, the cat would have nothing to offer.
    if (row.type === 'experienceNew' && !this.canOpenExperienceEvent()) return false;
    // Conditions are joined by "|" and must all hold. A row without any gives one empty name,
    // which passes.
    return this.checkConditions((row.conditions ?? '').split('|'));
  }

  checkConditions(conditions: readonly string[]): boolean {
    return conditions.every((condition) => this.checkCondition(condition.split(':')));
  }

  checkCondition([name = '', ...values]: readonly string[]): boolean {
    // An unknown name fails, so a misspelt condition keeps the event from appearing.
    return name === '' || (this.conditions[name]?.(...values) ?? false);
  }

  /** Finished rooms since the last time, or undefined if there was none. */
  getEventInterval(eventId: string): number | undefined {
    return this.data.eventInterval[eventId];
  }

  resetEvetInterval(eventId: string): void {
    // From here onRoomFinished counts up; ids without an entry aren't counted.
    this.data.eventInterval[eventId] = 0;
  }

  // Offers

  startSpecialEvent(eventId: string, done?: () => void): void {
    const row = this.ConfigMgr?.getSpecialEventsConfig(eventId);
    if (!row) {
      // Nothing has been paused yet, so only the caller has to be told.
      done?.();
      return;
    }
    let isOver = false;
    const finish = () => {
      // Closing and failing of a panel both lead here. Pauses are counted, so a second resume
      // could end a pause that belongs to something else.
      if (isOver) return;
      isOver = true;
      this.emit('ENABLE_CTRL');
      this.emit('RESUME_BATTLE');
      this.emit('SPECIAL_EVENTS_END');
      done?.();
    };
    // Done at the start, so the interval begins again even if the player declines.
    this.resetEvetInterval(eventId);
    this.emit('DISABLE_CTRL');
    // Must come before the starter, which may call finish at once when there is nothing to offer.
    // A resume sent before its pause has no effect, and the fight would stand still.
    this.emit('PAUSE_BATTLE');
    this.emit('HERO_STOP_MOVE');
    const start = this.starters[row.type];
    if (start) start.call(this, row, finish);
    else finish();
    this.emit('ON_BATTLE_SPECIAL_EVENT_START', eventId, row.analysisIndex ?? 0);
  }

  /** If the panel can't be opened, the offer counts as declined. */
  private openOffer(panel: string, row: SpecialEventsRow, params: OpenParams, finish: Finish): void {
    const { content, catIcon, needWatchVideo, videoPosition } = row;
    // The params come last, so a starter can override what the row says.
    const offer = { isUnasked: true, content, catIcon, needWatchVideo, videoPosition, ...params };
    ui.openPanel(panel, { closeCallback: finish, failCallback: finish, ...offer });
  }

  // Cards and blessings

  private startDialogEvents(row: SpecialEventsRow, finish: Finish): void {
    const cells = OPTIONS.map((option) => row[option]);
    // A gap ends the list: with options 1, 2 and 4 filled, only two cards are offered. If all six
    // are filled, the result is -1 and all are used.
    const end = cells.findIndex((cell) => !cell);
    // One card for each cell; a cell like "a|b" draws it from both pools together. Cells whose
    // pools are empty give no card.
    const choices = cells
      .slice(0, end < 0 ? cells.length : end)
      .flatMap((cell) => this.getRandomItem(cell!.split('|')) ?? []);
    if (choices.length > 0) this.openOffer('SpecialEventsDialog', row, { choices }, finish);
    else finish();
  }

  private startBuffEvents(row: SpecialEventsRow, finish: Finish): void {
    const buffInfo = this.getRandomItem((row.option1 ?? '').split('|'));
    if (buffInfo) this.openOffer('SpecialEventsBuff', row, { buffInfo }, finish);
    else finish();
  }

  /** A random item from all these pools. */
  private getRandomItem(pools: readonly string[]): ItemRecord | undefined {
    // The pools are joined before the draw, so an entry's weight counts against those of all the
    // pools.
    const entries = pools.flatMap((pool) => this.ConfigMgr?.getSpecialEventsPoolConfig(pool) ?? []);
    const entry = entries[pickByWeight(entries, Utils.random)];
    // With empty pools there is no entry, and the caller gets undefined instead of an item.
    return entry && drawItem(entry);
  }

  /**
   * Buffs take effect at once. All else is added to the drops of the stage: a player who leaves the room meets the same
   * cat again, and must not be paid twice.
   */
  onChosenSpecialEventsItem({ id, quantity, params }: ItemRecord): void {
    const drops = Utils.getRootModel('ItemDropMgr');
    // The item tables have no bags.
    if (isCoinBag(id)) drops?.addDropItem({ id: ITEM_ID.COIN, quantity });
    else if (Utils.getRootModel('ItemMgr')?.getItemType(id) === ItemType.BATTLE_BUFF) {
      const buff = { id, quantity, params };
      this.grant(buff);
      // The list is saved with the run, and setSpecialEventData grants its buffs again.
      this.data.chosenBuffList.push(buff);
    } else drops?.addDropItem({ id, quantity, params });
  }

  /**
   * Doesn't record the buff, so that restoring a run can use it too.
   */
  private grant({ id, quantity, params }: ItemRecord): void {
    Utils.getRootModel('ItemMgr')?.addItem(id, quantity, params);
  }

  // The wheel

  private startWheelSurfEvents(row: SpecialEventsRow, finish: Finish): void {
    // finish is handed on to the second wheel, so the fight stays paused between the two.
    this.turnWheel(row, () => this.checkExtraWheelSurf(row, finish));
  }

  /** May add a second wheel with greater prizes. */
  private checkExtraWheelSurf({ option2 }: SpecialEventsRow, finish: Finish): void {
    // option2 is the id of another event, with its own rate and conditions. It is opened directly
    // and not by startSpecialEvent, which would pause the fight a second time.
    const row = option2 && this.canStartSpeicalEvent(option2) && this.ConfigMgr?.getSpecialEventsConfig(option2);
    if (row) this.turnWheel(row, finish);
    else finish();
  }

  private turnWheel(row: SpecialEventsRow, closed: () => void): void {
    // Quantities are drawn once here, and the panel and both callbacks share the list, so the
    // amount shown is the amount paid.
    const itemList = this.getPoolItemList(row.option1 ?? '');
    if (itemList.length === 0) {
      closed();
      return;
    }
    const startCallback = (done: (index: number) => void) => this.startWheelSurf(itemList, done);
    const finnishCallback = (done: (item: WheelEntry) => void) => this.finishWheelSurf(itemList, done);
    this.openOffer('TurntablePanel', row, { itemList, startCallback, finnishCallback }, closed);
  }

  private getPoolItemList(pool: string): WheelEntry[] {
    const entries = this.ConfigMgr?.getSpecialEventsPoolConfig(pool) ?? [];
    return entries.map((entry) => ({ ...drawItem(entry), weight: entry.weight }));
  }

  startWheelSurf(list: readonly WheelEntry[] | undefined, done: (index: number) => void): void {
    if (!list) {
      ui.showTip('奖励未加载完成！');
      return;
    }
    // The prize is settled before the wheel turns. The index is kept, because finishWheelSurf pays
    // in a later call.
    this.randomResultIndex = pickByWeight(list, Utils.random);
    done(this.randomResultIndex);
  }

  finishWheelSurf(list: readonly WheelEntry[] | undefined, done: (item: WheelEntry) => void): void {
    const item = list?.[this.randomResultIndex];
    if (!item) {
      ui.showTip('领取失败！');
      return;
    }
    // Paid through the same method as the cards, so buffs and bags are treated alike.
    this.onChosenSpecialEventsItem(item);
    done(item);
  }

  // Trial weapons

  private startExperienceEvents(row: SpecialEventsRow, finish: Finish): void {
    const [id = '', level] = (row.option2 ?? '').split(':');
    // "id:3" gives level 3; a level that is missing, unreadable or 0 becomes 1.
    const weaponInfo: Weapon = { id, level: Number.parseInt(level ?? '', 10) || 1 };
    const effectCount = Number.parseInt(row.option3 ?? '', 10) || 1;
    this.openOffer('SpecialEventsExperience', row, { skinId: row.option1, weaponInfo, effectCount }, finish);
  }

  /** Has a cooldown, which starts even if the player declines. */
  private startExperienceNewEvents(row: SpecialEventsRow, finish: Finish): void {
    // Checked again, because START_SPECIAL_EVENT can start the offer without canStartSpeicalEvent.
    if (!this.canOpenExperienceEvent()) {
      finish();
      return;
    }
    Utils.getRootModel('AdventureMgr')?.ResetExperienceCd();
    this.startExperienceEvents(row, finish);
  }

  private canOpenExperienceEvent(): boolean {
    // A cooldown of 0, or no manager at all, means that the offer is open.
    return !Utils.getRootModel('AdventureMgr')?.GetExperienceCd();
  }

  onChoseExperienceItem(skin: string, weapon: Weapon, canUseCount: number): void {
    // canUseCount is the number of rooms left. With 2, the first finished room leaves 1 and the
    // second takes the weapon back.
    this.data.experienceData = { skin, weapon, canUseCount };
    this.emit('HERO_EXPERIENCE_SKIN', skin, weapon, LENT_WEAPON_EFFECT);
  }

  private removeExperienceEquipment(): void {
    // Removed from the data first, so that a saved run no longer lends the weapon.
    delete this.data.experienceData;
    this.emit(
      'HERO_EXPERIENCE_SKIN',
      '',
      Utils.getRootModel('HeroMgr')?.getCurrHeroWeapon() ?? undefined,
      LENT_WEAPON_EFFECT,
    );
  }

  // Skipping floors of the tower

  private startClimbTowerPassRoom(row: SpecialEventsRow, finish: Finish): void {
    this.openOffer('SpecialEventsClimbTowerPassRoom', row, {}, finish);
  }

  // Changing rooms

  private onRoomFinished(): void {
    const { eventInterval, experienceData } = this.data;
    // Raises only events that have been started in this run; the others stay undefined and thus
    // pass any eventInterval condition.
    for (const id of Object.keys(eventInterval)) eventInterval[id]!++;
    if (experienceData && --experienceData.canUseCount <= 0) this.removeExperienceEquipment();
  }

  /** Data of a resumed run. */
  setSpecialEventData(saved: Partial<SpecialEventData>): void {
    // The defaults fill in what the saved data lacks. Saved lists are taken over without copying,
    // so later choices are added to the same arrays.
    this.data = { chosenBuffList: [], eventInterval: {}, ...saved };
    // Calls grant directly: onChosenSpecialEventsItem would add each buff to the list during this
    // loop, which would then never end.
    for (const item of this.data.chosenBuffList) this.grant(item);
    const { experienceData } = this.data;
    if (!experienceData) return;
    // Lends the weapon again without using up a room.
    this.emit('HERO_EXPERIENCE_SKIN', experienceData.skin, experienceData.weapon, LENT_WEAPON_EFFECT);
  }
}

function drawItem({ id, min, max, params }: WeightedPoolItem): ItemRecord {
  // A fixed quantity needs no random draw; otherwise it is drawn between min and max.
  return { id, quantity: min === max ? min : Utils.random(min, max), params };
}
