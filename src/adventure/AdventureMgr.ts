// Progress on the map of main stages, the best result of each, and the start of a fight.
import { Define } from '../core/Define';
import type { EncryptArray } from '../core/EncryptArray';
import { ItemId, SceneName, StageType } from '../core/GameEnum';
import { GlobalEvent } from '../core/GlobalEvent';
import type { ItemRecord } from '../core/helpers/lists';
import { Utils } from '../core/Utils';
import { ui } from '../core/ui';
import { parseNames } from '../data/cells';
import type { StageEndRecord } from '../fight/types';
import type { Callbacks } from '../items/types';
import { SoundDefine } from '../tables/common/SoundDefine';
import { AssetMgr } from '../ui/AssetMgr';
import { AdventureStageData, type StageRecord } from './AdventureStageData';
import { energyCostOf } from './energyCost';
import { StageSweeper } from './StageSweeper';
import type { HeroInfo, StageParams } from './types';

/**
 * Keeps the player's progress over the main stages: the newest stage, and for each stage the best
 * stars, the most rooms cleared, the folk rescued and the reward state. `startBattle` takes the
 * energy and loads the battle scene, and a failed load gives it back. Results return as events: a
 * win of the newest stage moves progress on by one, and the end of a run updates that stage's
 * record. Records are looked up by stage number, and a stage without one reads as all zeros.
 */
const EMPTY_RECORD: StageRecord = { record: 0, sweeping_start_time: 0, star: 0, reward_state: 0, rescue_count: 0 };
/**
 * Saved with each stage as a number. The values must stay consecutive, because `claim` accepts a
 * step only from the value just below it.
 */
const REWARD = { open: 0, claimed: 1, extraClaimed: 2 };
const FEATURE = 'adventure';

export class AdventureMgr extends StageSweeper {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.AdventureMgr;
  override initLock = true;
  private startStageIndex = 0;
  private lastPolletCount = 0;
  /**
   * This and `replayedStage` use 0 for "none". They live only in memory, so a restart forgets
   * them.
   */
  private openedStage = 0;
  private replayedStage = 0;

  override onLoad(): void {
    super.onLoad();
    this.on('PLAYER_DATA_LOADED', this.checkUnlock);
    this.on('PLAYER_DATA_LOADED', () => this.setLastPolletCount(this.getRescuedPolletTotalCount()));
    this.on('STAGE_PASS', this.onStagePass);
    this.on('ON_STAGE_END', this.onStageOver);
    this.on('HERO_DEAD', () => this.SubExperienceCd(Define.EXPERIENCE_HERO_DEAD));
    // A new day ends the wait for a weapon trial, whatever was left of it.
    this.on('DAILY_RESET', () => {
      this.experience_cd = 0;
    });
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addIntDataKey('curr_stage');
    this.addIntDataKey('experience_cd');
    this.addArrayDataKey('main_stage_data', AdventureStageData);
  }

  override initData(): void {
    super.initData();
    this.initDataByKey('curr_stage', 1);
    this.initDataByKey('experience_cd', 0);
    this.initDataByKey('main_stage_data', EMPTY_RECORD);
  }

  /** Repairs a damaged `curr_stage`: continues after the last stage with a star. */
  override onDataLoaded(): void {
    if (this.curr_stage >= 1 && this.curr_stage <= this.ConfigMgr.getAllMainStageConfig().length) return;
    // The backup must come before the next line overwrites the damaged value.
    this.DataMgr.backUpEntry(this.moduleName);
    // Finds the highest stage with a star, and gaps don't matter: stars on 1, 2 and 4 give 5.
    // Without any star the result is 1.
    this.curr_stage = 1 + this.getAllMainStageData().reduce((last, { star }, index) => (star > 0 ? index : last), 0);
  }

  private checkUnlock(): void {
    if (this.isUnlock()) return;
    // Without an `UiUnlockMgr` the map counts as unlocked.
    if (Utils.getRootModel('UiUnlockMgr')?.checkUnlock(FEATURE) ?? true) {
      this.emit('UI_MODULE_UNLOCK', FEATURE);
      this.unlock();
      return;
    }
    const event = Utils.getRootModel('UiUnlockMgr')?.getLockOnEvent(FEATURE);
    // The event may come before the condition holds, so the check simply runs again. Once the map
    // is unlocked, the early return above makes further events harmless.
    if (event) GlobalEvent.onText(event, this.checkUnlock, this);
  }

  /** First main stage that isn't won yet. */
  get curr_stage(): number {
    return this.getDataByKey('curr_stage', 1);
  }

  set curr_stage(index: number) {
    this.setDataByKey('curr_stage', index, true);
  }

  getCurrStage(): number {
    return this.curr_stage;
  }

  /**
   * Looks only at the table's conditions, not at progress, which `isMainStageUnlocked` adds. An
   * unknown stage gives 0. A row without conditions gives 1, and so does a missing condition
   * manager.
   */
  isStageUnlocked(type: StageType, index: number): number {
    const row = this.ConfigMgr.getStageConfig(index, type);
    if (!row) return 0;
    return row.unlockConditions
      ? (Utils.getRootModel('GameConditionMgr')?.checkConditions(row.unlockConditions) ?? 1)
      : 1;
  }

  isMainStageUnlocked(index: number): number {
    return index > this.curr_stage ? 0 : this.isStageUnlocked(StageType.MAIN, index);
  }

  getMainStageLockTip(index: number): string {
    // A stage that progress has already reached can only be held back by its conditions, hence the
    // other text. Later stages name the one before them.
    if (index <= this.curr_stage) return '尚未解锁，先完成山谷里的引导';
    return `尚未解锁，通关${this.ConfigMgr.getStageConfig(index - 1, StageType.MAIN)?.title ?? ''}后开放`;
  }

  /**
   * Follows from `curr_stage` alone, not from stars. Other stage types never count as passed.
   */
  isStagePassed(type: StageType, index: number): number {
    return type === StageType.MAIN && index < this.curr_stage ? 1 : 0;
  }

  /** `room` counts normal rooms only, from 1. */
  isRoomPassed(type: StageType, index: number, room: number): number {
    if (type !== StageType.MAIN || index > this.curr_stage) return 0;
    // All rooms of an earlier stage count as passed. In the newest stage the best run decides:
    // with a record of 2, rooms 1 and 2 are passed and room 3 isn't.
    return index < this.curr_stage || this.getStageRecord(type, index) >= room ? 1 : 0;
  }

  /** Folk still in cages, in rooms that were never cleared. */
  getWaitRescuePolletCount(type: StageType, index: number): number {
    // The filter has to run before the rooms are numbered. `i + 1` is then the number among normal
    // rooms, which is what `isRoomPassed` expects.
    const rooms = this.ConfigMgr.getStageRoomList(index, type).map((id) => this.ConfigMgr.getRoomConfig(id));
    return rooms
      .filter((room) => room?.roomType === 'normal')
      .reduce((sum, room, i) => {
        return this.isRoomPassed(type, index, i + 1) ? sum : sum + parseNames(room?.rescueInfo).length;
      }, 0);
  }

  /**
   * The checks that cost nothing come first, because `decreaseEnergy` already takes the payment.
   * From there on, only a failed load gives it back.
   */
  startBattle(type: StageType, index: number): void {
    if (!AssetMgr.checkBattleReady()) return;
    if (!this.isStageUnlocked(type, index)) {
      ui.showTip('关卡尚未解锁！');
      return;
    }
    const cost = energyCostOf(this.ConfigMgr.getStageConfig(index, type));
    // A missing `Energy` model is treated like too little energy. The offer to get more opens only
    // if a video exchange is possible now.
    if (!Utils.getRootModel('Energy')?.decreaseEnergy(cost)) {
      ui.showTip('体力不足！');
      const params = { isUnasked: true, zIndex: Define.UI_POP_PANEL_ZINDEX + 1 };
      if (Utils.getRootModel('Energy')?.canExchangeEnergy('video')) ui.openPanel('ExchangeEnergyPanel', params);
      return;
    }
    // Saved right after paying, so the run can continue even if the game is closed before the first room loads.
    if (type !== StageType.TEST)
      Utils.getRootModel('StageMgr')?.setStageTempData(JSON.stringify({ stageIndex: index, stageType: type }));
    Utils.getRootModel('AudioMgr')?.playEffect(SoundDefine.ENTER_BATTLE);
    // Stays up until one of the two callbacks in `loadBattle` takes it down.
    this.emit('SHOW_MASK_ALL');
    this.emit('BEFORE_GOTO_BATTLE', index, type);
    this.loadBattle(type, index, cost);
    this.startStageIndex = index;
    // Each fight that is started shortens the wait for a trial by one, whether it is won or not.
    this.SubExperienceCd(1);
  }

  private loadBattle(type: StageType, index: number, cost: number): void {
    let hasCome = false;
    const launched = () => {
      hasCome = true;
      GlobalEvent.emit('HIDE_MASK_ALL');
      GlobalEvent.emit('START_BATTLE', index, type);
    };
    const gone = () => {
      // If the battle has already started, nothing may be undone here, or a fight that took place
      // would be refunded as well.
      if (hasCome) return;
      // Loading failed: the player stays in the village and gets the stamina back.
      GlobalEvent.emit('HIDE_MASK_ALL');
      Utils.getRootModel('StageMgr')?.clearStageTempData();
      Utils.getRootModel('ItemMgr')?.addItem(ItemId.ENERGY, cost);
    };
    Utils.loadSceneWithTransform(SceneName.BATTLE, 'battle', launched, gone);
  }

  /** Stage entered last. */
  getStartStageIndex(): number {
    return this.startStageIndex;
  }

  getRescuedPolletTotalCount(): number {
    return this.getAllMainStageData().reduce((sum, { rescue_count }) => sum + rescue_count, 0);
  }

  /** Rescued folk whose flight was already shown. Not saved: starts with all of them. */
  getLastPolletCount(): number {
    return this.lastPolletCount;
  }

  setLastPolletCount(count: number): void {
    this.lastPolletCount = count;
  }

  /** Stage unlocked by a first win, once it can be entered; otherwise 0. Returned only once. */
  takeOpenedStage(): number {
    const index = this.openedStage;
    // A stage whose conditions don't hold yet stays stored, so a later call can still return it.
    if (!this.isMainStageUnlocked(index)) return 0;
    this.openedStage = 0;
    return index;
  }

  /** Stage of the last run if it was a replay, otherwise 0. Returned only once. */
  takeReplayedStage(): number {
    const index = this.replayedStage;
    this.replayedStage = 0;
    return index;
  }

  private onStagePass(index: number, type: StageType, params: StageParams, hero: HeroInfo): void {
    // Only a win of the newest main stage counts. With `curr_stage` at 4, winning 4 makes it 5,
    // while winning 2 again changes nothing.
    if (type !== StageType.MAIN || index !== this.curr_stage) return;
    this.curr_stage = index + 1;
    // Set before the event goes out, so that listeners can already ask for the opened stage.
    this.openedStage = index + 1;
    this.emit('ON_STAGE_FIRST_PASS', type, index, params, hero);
  }

  private onStageOver({ stageType, stageIndex, starList, stageRecord, rescueCount }: StageEndRecord): void {
    // Also covers a run continued after a restart, when `startBattle` wasn't called and the field
    // is still 0.
    this.startStageIndex = stageIndex;
    // If the win was handled first, the stage already counts as passed, and `openedStage` tells a
    // first win from a replay. Winning 3 for the first time sets it to 4, which is 3 + 1, so this
    // isn't a replay.
    const isReplay = this.isStagePassed(stageType, stageIndex) && this.openedStage !== stageIndex + 1;
    this.replayedStage = isReplay ? stageIndex : 0;
    this.updateStageStarCount(stageType, stageIndex, starList);
    this.updateStageRecord(stageType, stageIndex, stageRecord);
    this.addRescueCount(stageType, stageIndex, rescueCount);
  }

  /** Undefined for other stage types. `creates` adds a missing record. */
  getStageDataObj(type: StageType, index: number, creates = false): AdventureStageData | undefined {
    if (type !== StageType.MAIN) return undefined;
    const list = this.getDataObj<EncryptArray<AdventureStageData>>('main_stage_data');
    // Also fills the gap if stages were skipped.
    while (creates && list && list.length <= index) list.push(EMPTY_RECORD);
    return list?.getItemByIndex(index);
  }

  getAllMainStageData(): StageRecord[] {
    return this.getDataByKey('main_stage_data', []);
  }

  getStageRecord(type: StageType, index: number): number {
    return this.getStageDataObj(type, index)?.getDataValue('record') ?? 0;
  }

  getStageStarCount(type: StageType, index: number): number {
    return this.getStageDataObj(type, index)?.getDataValue('star') ?? 0;
  }

  updateStageRecord(type: StageType, index: number, rooms: number): void {
    this.setIfHigher(type, index, 'record', rooms);
  }

  updateStageStarCount(type: StageType, index: number, stars: readonly number[] = []): void {
    // Only the number of stars is kept, not which ones. Runs with [1, 0, 0] and [0, 1, 1] leave 2,
    // not 3.
    this.setIfHigher(type, index, 'star', stars.filter(Boolean).length);
  }

  /** Keeps the better value. */
  private setIfHigher(type: StageType, index: number, field: 'record' | 'star', value: number): void {
    // Creates the record even for a value of 0. For stage types other than main there is none, and
    // the result is dropped.
    const data = this.getStageDataObj(type, index, true);
    if (data) this.change(data, field, Math.max(data.getDataValue(field), value));
  }

  addRescueCount(type: StageType, index: number, count: number): void {
    // Adds up over all runs, unlike stars and rooms, where the best run counts.
    const data = count > 0 ? this.getStageDataObj(type, index, true) : undefined;
    if (data) this.change(data, 'rescue_count', data.getDataValue('rescue_count') + count);
  }

  /**
   * Saves after each single field, so the end of one run can save several times.
   */
  protected change(data: AdventureStageData, field: keyof StageRecord, value: number): void {
    data.setDataValue(field, value);
    this.save();
  }

  getStagePassReward(type: StageType, index: number): ItemRecord[] {
    return this.ConfigMgr.parseRewardConfig(this.ConfigMgr.getStageConfig(index, type)?.passReward);
  }

  getStageExtraReward(type: StageType, index: number): ItemRecord[] | undefined {
    const row = this.ConfigMgr.getStageConfig(index, type);
    return row && this.ConfigMgr.parseRewardConfig(row.extraReward);
  }

  /** Possible drops. */
  getStageShowRewardList(type: StageType, index: number): ItemRecord[] {
    return this.ConfigMgr.parseRewardConfig(this.ConfigMgr.getStageConfig(index, type)?.dropRewardDisplay);
  }

  getStageRewardState(type: StageType, index: number): number {
    return this.getStageDataObj(type, index)?.getDataValue('reward_state') ?? REWARD.open;
  }

  claimStageReward(type: StageType, index: number, callbacks: Callbacks<ItemRecord[]> = {}): void {
    const granted = this.claim(type, index, REWARD.claimed, this.getStagePassReward(type, index), callbacks);
    if (granted) this.emit('ADVENTURE_STAGE_REWARD_CLAIMED', type, index, granted);
  }

  claimStageExtraReward(type: StageType, index: number, callbacks: Callbacks<ItemRecord[]> = {}): void {
    const items = this.getStageExtraReward(type, index) ?? [];
    const granted = this.claim(type, index, REWARD.extraClaimed, items, callbacks);
    if (granted) this.emit('ADVENTURE_STAGE_EXTRA_REWARD_CLAIMED', type, index, granted);
  }

  /** The extra reward can only be claimed after the first one. */
  private claim(
    type: StageType,
    index: number,
    next: number,
    items: readonly ItemRecord[],
    { success, fail }: Callbacks<ItemRecord[]>,
  ): ItemRecord[] | undefined {
    if (!this.isStagePassed(type, index)) {
      fail?.('尚未通关关卡');
      return undefined;
    }
    // The state must be exactly one step below: 0 for the first reward, 1 for the extra one.
    // Asking for the extra reward at 0 therefore fails with the same message as claiming twice.
    if (this.getStageRewardState(type, index) !== next - 1) {
      fail?.('已领取过奖励');
      return undefined;
    }
    // Stored before the items are handed out, so a second claim made from a callback or listener
    // is already refused.
    this.change(this.getStageDataObj(type, index, true)!, 'reward_state', next);
    // Without an `ItemMgr` this is an empty list, which still counts as granted, so the callers
    // send their event. They get undefined only when the claim was refused.
    const granted = Utils.getRootModel('ItemMgr')?.addItems(items) ?? [];
    success?.(granted);
    return granted;
  }

  getCanClaimRewardStageCount(): number {
    let count = 0;
    // Stops before `curr_stage`, so only won stages are looked at. A stage counts once, even if
    // both of its rewards are still open.
    for (let index = 1; index < this.curr_stage; index++) {
      const state = this.getStageRewardState(StageType.MAIN, index);
      const hasExtra = Boolean(this.getStageExtraReward(StageType.MAIN, index)?.length);
      if (state === REWARD.open || (state === REWARD.claimed && hasExtra)) count++;
    }
    return count;
  }

  get experience_cd(): number {
    return this.getDataByKey('experience_cd', 0);
  }

  set experience_cd(count: number) {
    this.setDataByKey('experience_cd', count, true);
  }

  /** Cooldown of weapon trials. Fights and deaths reduce it; a trial is only offered at 0. */
  GetExperienceCd(): number {
    return this.experience_cd;
  }

  SubExperienceCd(amount: number): void {
    // An amount of 0 counts as 1, and the result stops at 0: 2 minus 5 gives 0.
    this.experience_cd = Math.max(0, this.experience_cd - (amount || 1));
  }

  ResetExperienceCd(): void {
    this.experience_cd = Define.EXPERIENCE_CD;
  }
}
