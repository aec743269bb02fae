// Goals that lead the player through the game, one at a time. The last in the list is the current one; claiming its
// reward adds the next. Game events advance it.
import { Define } from '../../core/Define';
import type { EncryptArray } from '../../core/EncryptArray';
import { GrowAimType } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { NewDataModule } from '../../data/NewDataModule';
import type { GrowAimRow } from '../../tables/activities/GrowAimConfig';
import { GrowAimData, type GrowAimRecord } from './GrowAimData';

/** Event after which the progress is checked, by condition type. */
const EVENTS: Record<string, string> = {
  buildLevel: 'UPDATE_BUILD_LEVEL',
  maxBuildLevel: 'UPDATE_BUILD_LEVEL',
  collectCoin: 'COLLECT_RESOURCE_SUCCESS',
  blessCount: 'BLESS_SUCCESS',
  miningOver: 'MINING_OVER',
  makePickaxe: 'WORK_SHOP_OVER_MAKE',
  mainStagePass: 'ON_STAGE_END',
  heroLevel: 'HERO_LEVEL_UP',
  guideEnd: 'ON_GUIDE_FINISHED',
  techLevel: 'UPGRADE_TECHNOLOGY_OVER',
};

/**
 * These numbers are saved with each goal, so their meaning must not change. A goal only moves
 * upwards through them.
 */
const REWARD = { open: 0, claimed: 1, extraClaimed: 2 };

/**
 * Claimed goals stay in the list, and new ones are added at its end, so the last entry alone
 * decides which event is heard and what progresses. A goal passes from open to claimed, which adds
 * its successor, and may still pay its extra reward later.
 */
export class GrowAimMgr extends NewDataModule<{ aim_list: GrowAimRecord[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.GrowAimMgr;
  override initLock = true;

  override onLoad(): void {
    super.onLoad();
    // Other managers' data may already satisfy a measured goal without a new event, so it is
    // measured once all data is there.
    this.on('PLAYER_DATA_LOADED', this.checkCurrGrowAimProgress);
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('aim_list', GrowAimData);
  }

  override initData(): void {
    super.initData();
    this.initDataByKey('aim_list');
    // A new player starts with this goal; the others follow through the `next` column of the
    // table.
    this.newGrowAim(Define.FIRST_DEFAULT_ID);
  }

  override onDataLoaded(): void {
    // A goal loaded from a save doesn't pass through newGrowAim, so its event has to be registered
    // here.
    this.listen();
  }

  private get aims(): EncryptArray<GrowAimData> {
    return this.getDataObj('aim_list')!;
  }

  private getConfig(id: string | undefined): GrowAimRow | undefined {
    return this.ConfigMgr.getGrowAimConfig(id ?? '');
  }

  private get conditions() {
    return Utils.getRootModel('GameConditionMgr');
  }

  /** Oldest first. */
  getAllGrowAimList(): GrowAimRecord[] {
    return this.aims.getValue();
  }

  getGrowAimDataObj(id: string): GrowAimData | undefined {
    return this.aims.getItemByFunc((aim) => aim.getDataValue('id') === id);
  }

  getGrowAimProgress(id: string): number {
    return this.getGrowAimDataObj(id)?.getDataValue('progress') ?? 0;
  }

  /** 0 for unknown goals. */
  getGrowAimAimCount(id: string): number {
    return this.conditions?.getConditionsAimCount(this.getConfig(id)?.aim) ?? 0;
  }

  isGrowAimComplete(id: string): number {
    const aim = this.getGrowAimAimCount(id);
    // Without the check for an aim above 0, an unknown goal would be complete, as its progress of
    // 0 reaches its aim of 0.
    return aim > 0 && this.getGrowAimProgress(id) >= aim ? 1 : 0;
  }

  /** Whether the player sees the goal yet. It progresses in any case. */
  isGrowAimUnlocked(id: string): number {
    const row = this.getConfig(id);
    // An unknown goal is hidden, but a known one counts as unlocked if its conditions can't be
    // checked.
    return row ? (this.conditions?.checkConditions(row.condition) ?? 1) : 0;
  }

  /** 1: reward claimed; 2: extra reward claimed too. */
  getGrowAimRewardState(id: string): number {
    return this.getGrowAimDataObj(id)?.getDataValue('reward_state') ?? REWARD.open;
  }

  getGrowAimRewardList(id: string): ItemRecord[] {
    return this.ConfigMgr.parseRewardConfig(this.getConfig(id)?.reward);
  }

  getGrowAimExtraReward(id: string): ItemRecord[] {
    return this.ConfigMgr.parseRewardConfig(this.getConfig(id)?.extraReward);
  }

  getCurrGrowAimDataObj(): GrowAimData | undefined {
    return this.aims.getLastItem();
  }

  getCurrGrowAimId(): string {
    return this.getCurrGrowAimDataObj()?.getDataValue('id') ?? '';
  }

  getCurrGrowAimConfig(): GrowAimRow | undefined {
    return this.getConfig(this.getCurrGrowAimId());
  }

  getCurrGrowAimAimCount(): number {
    return this.getGrowAimAimCount(this.getCurrGrowAimId());
  }

  getCurrGrowAimProgress(): number {
    return this.getGrowAimProgress(this.getCurrGrowAimId());
  }

  isCurrGrowAimComplete(): number {
    return this.isGrowAimComplete(this.getCurrGrowAimId());
  }

  isCurrGrowAimUnlocked(): number {
    return this.isGrowAimUnlocked(this.getCurrGrowAimId());
  }

  /** Also above 0 if there is no goal left. */
  isCurrGrowAimRewarded(): number {
    return this.getCurrGrowAimDataObj()?.getDataValue('reward_state') ?? REWARD.claimed;
  }

  canClaimCurrGrowAimReward(): number {
    // With an aim of 3, this is 1 from progress 3 onwards, until the reward state leaves 0.
    return this.isCurrGrowAimComplete() && !this.isCurrGrowAimRewarded() ? 1 : 0;
  }

  isCurrTipped(): number {
    return this.getCurrGrowAimDataObj()?.getDataValue('is_tipped') ?? 0;
  }

  setCurrTipped(): void {
    this.getCurrGrowAimDataObj()?.setDataValue('is_tipped', 1);
    // Saved, so that the player isn't told again after a restart.
    this.save();
  }

  private newGrowAim(id: string | undefined): void {
    const row = this.getConfig(id);
    // The chain stops here if there is no next goal or the table doesn't know it. The last goal
    // then stays current and claimed.
    if (!id || !row) return;
    // Has to come first, because the steps below work on the last entry of the list.
    this.aims.push({ id, progress: 0, reward_state: REWARD.open, is_tipped: 0 });
    this.save();
    // A measured goal may be complete from the start. Its progress events are sent here, before
    // the goal itself is announced.
    this.checkCurrGrowAimProgress();
    this.listen();
    this.emit('NEW_GROW_AIM_ADDED', id);
  }

  private listen(): void {
    const event = this.getEvent(this.getCurrGrowAimConfig());
    if (event) GlobalEvent.onText(event, this.onProgress, this);
  }

  private getEvent(row: GrowAimRow | undefined): string | undefined {
    // The condition type is the part of `aim` before the first colon: "buildLevel:..." gives
    // UPDATE_BUILD_LEVEL. A missing goal or an unlisted type gives undefined, and nothing is
    // registered.
    return EVENTS[row?.aim.split(':')[0] ?? ''];
  }

  private onProgress(): void {
    // A counted goal gains 1 per event, whatever the event carries; any other is checked afresh.
    // Once claimed, a counted goal stands still.
    if (this.getCurrGrowAimConfig()?.type !== GrowAimType.Count) this.checkCurrGrowAimProgress();
    else if (!this.isCurrGrowAimRewarded()) this.setProgress(this.getCurrGrowAimProgress() + 1);
  }

  /** Updates a measured (not counted) goal. If it is claimed already, adds the next one, which may be new. */
  private checkCurrGrowAimProgress(): void {
    const row = this.getCurrGrowAimConfig();
    // Lets a save whose last goal was claimed go on when the table has gained a successor.
    if (this.isCurrGrowAimRewarded()) this.newGrowAim(row?.next);
    else if (row?.type === GrowAimType.Statistics) {
      const measured = this.conditions?.getConditionCompleteCount(row.aim) ?? 0;
      // Progress never falls: if 5 is saved and 4 is measured, 5 stays. An equal value sends no
      // event.
      if (measured > this.getCurrGrowAimProgress()) this.setProgress(measured);
    }
  }

  private setProgress(progress: number): void {
    const id = this.getCurrGrowAimId();
    this.getCurrGrowAimDataObj()!.setDataValue('progress', progress);
    this.save();
    this.emit('GROW_AIM_PROGRESS_CHANGED', id);
    // Sent at each increase from the aim onwards, not just the first. A counted goal with an aim
    // of 3 sends it at 3 and again at 4, if the reward is still unclaimed.
    if (this.isGrowAimComplete(id)) this.emit('GROW_AIM_COMPLETE', id);
  }

  /** Returns undefined if there is nothing to claim. */
  claimGrowAimReward(id: string): ItemRecord[] | undefined {
    const row = this.getConfig(id);
    if (!row || !this.isGrowAimComplete(id) || this.getGrowAimRewardState(id) !== REWARD.open) return undefined;
    const granted = this.grant(id, REWARD.claimed, this.getGrowAimRewardList(id));
    // Sent before the next goal is added, so listeners still find the claimed goal as the current
    // one.
    this.emit('GROW_AIM_REWARD_CLAIMED', id, row);
    // Must come before newGrowAim. The next goal may wait for the same event, and removing the
    // listener afterwards would leave that goal without progress.
    GlobalEvent.off(this.getEvent(row) ?? '', this.onProgress, this);
    this.newGrowAim(row.next);
    return granted;
  }

  canClaimGrowAimExtraReward(id: string): number {
    // Requires state 1 exactly, so the extra reward can neither come before the first one nor be
    // paid twice.
    return this.getConfig(id) && this.getGrowAimRewardState(id) === REWARD.claimed ? 1 : 0;
  }

  /** Call after the video. Returns 0 if there is nothing to claim. */
  claimGrowAimExtraReward(id: string): ItemRecord[] | 0 {
    if (!this.canClaimGrowAimExtraReward(id)) return 0;
    const granted = this.grant(id, REWARD.extraClaimed, this.getGrowAimExtraReward(id));
    this.emit('GROW_AIM_DOUBLE_REWARD_CLAIMED', id);
    return granted;
  }

  private grant(id: string, state: number, reward: readonly ItemRecord[]): ItemRecord[] {
    // The state is set and saved before the items are added. A claim made in response to the new
    // items then finds this one already taken.
    this.getGrowAimDataObj(id)!.setDataValue('reward_state', state);
    this.save();
    return Utils.getRootModel('ItemMgr')?.addItems(reward) ?? [];
  }
}
