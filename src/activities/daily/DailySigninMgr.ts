// The calendar of seven days. It moves on with each day on which the game was played.
import { Define } from '../../core/Define';
import { EncryptUtils } from '../../core/EncryptUtils';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import { DataModule } from '../../data/DataModule';
import { Calm } from '../Calm';

interface SigninRecord {
  /** The calendar's day, from 0, without end. */
  daily_signin_index: number;
  /** Greater than the day once that day's reward is claimed. */
  signed_index: number;
  signed_count: number;
  /** 1 once today's second reward is claimed. */
  isDoubleRewarded: number;
  /** The days whose reward was claimed; older saves only count them. */
  signed_days: number[];
}

const FIELDS = ['daily_signin_index', 'signed_index', 'signed_count', 'isDoubleRewarded'] as const;

/** A day's reward, and the same once more where the table allows it. */
export type SigninReward = 'first' | 'second';

export class DailySigninMgr extends DataModule<SigninRecord> {
  override moduleEncodeKey = 89;
  override initLock = true;
  /** Once in each run of the game. */
  private dailySignInAutoOpened = false;
  private readonly calm = new Calm();
  /** By reward and day: what a video has been asked for. */
  private readonly awaited = new Set<string>();

  override onLoad(): void {
    super.onLoad();
    this.on('DAILY_RESET', this.dailyReset);
    this.on('CHECK_ACTIVITY_AUTO_OPEN', this.checkActivityAutoOpen);
    this.on('READY_TO_TRANSFORM_SCENE', this.stayClosed);
  }

  override initDataKey(): void {
    super.initDataKey();
    for (const field of FIELDS) this.addDataKey(field);
    this.addDataKey('signed_days');
  }

  override initData(): void {
    super.initData();
    for (const field of FIELDS) this.initIntData(field, 0);
  }

  /** Another version's numbers mean something else. */
  override onModuleVersionChanged(): void {
    this.initData();
    this.save();
  }

  /** The guide opens it; the module's own lock does not count. */
  override isUnlock(): boolean {
    const flag = Define.SIGN_START_CONDITION;
    return !flag || Boolean(this.guide?.getFlag(flag));
  }

  private get guide() {
    return Utils.getRootModel('GuideMgr');
  }

  /** Today has a reward that waits. */
  override hasRedPoint(): number {
    return this.isUnlock() && !this.isDailySignIn() && !this.isCanDailySignIn() ? 1 : 0;
  }

  getDailySignInIndex(): number {
    return this.read('daily_signin_index');
  }

  /** Whether today's reward has been taken. */
  isDailySignIn(): boolean {
    return this.getDailySignInIndex() < this.read('signed_index');
  }

  /** Whether a day's reward has been taken; a day may also be passed over. */
  isSigned(day: number): boolean {
    return this.signedDays.includes(day);
  }

  /** Of an older save, as many as it counts: the last ones. */
  private get signedDays(): number[] {
    const end = this.read('signed_index');
    const start = end - this.read('signed_count');
    const days = this.ConfigMgr.getDailySignInList().map((_, day) => day);
    return this.getDataByKey(
      'signed_days',
      days.filter((day) => day >= start && day < end),
    );
  }

  /** Whether the calendar is used up, in spite of the name. */
  isCanDailySignIn(): boolean {
    return this.getDailySignInIndex() >= this.ConfigMgr.getDailySignInLength();
  }

  isDailyDoubleRewarded(): number {
    return this.read('isDoubleRewarded');
  }

  canDailyDoubleRewarded(day: number): number {
    return this.ConfigMgr.getDailySignInCanDoubleConfig(day);
  }

  // Rewards

  /** A video that is asked for today may end tomorrow: it still pays this day, once. */
  awaitVideo(reward: SigninReward, day: number): void {
    this.awaited.add(`${reward} ${day}`);
  }

  /** 0 when there is nothing to claim. */
  claimDailySignInReward(day: number): ItemRecord[] | 0 {
    if (!this.isOpen('first', day, this.isDailySignIn())) return 0;
    this.setDataByKey('signed_days', [...this.signedDays, day], true);
    if (day === this.getDailySignInIndex()) this.setSignedIndex(day + 1);
    this.keep('signed_count', this.read('signed_count') + 1);
    return this.grant(day);
  }

  /** Nothing when it has been taken. */
  claimDoubleReward(day = this.getDailySignInIndex()): ItemRecord[] | undefined {
    if (!this.isOpen('second', day, this.isDailyDoubleRewarded() === 1)) return undefined;
    if (day === this.getDailySignInIndex()) this.keep('isDoubleRewarded', 1);
    return this.grant(day);
  }

  private isOpen(reward: SigninReward, day: number, isTakenToday: boolean): boolean {
    const isAwaited = this.awaited.delete(`${reward} ${day}`);
    if (day >= this.ConfigMgr.getDailySignInLength()) return false;
    return day === this.getDailySignInIndex() ? !isTakenToday : isAwaited;
  }

  private grant(day: number): ItemRecord[] {
    const reward = this.ConfigMgr.getDailySignInRewardConfig(day);
    return Utils.getRootModel('ItemMgr')?.addItems(reward, Define.ITEM_OBTAIN_WAY.SIGN_IN) ?? [];
  }

  // Days

  private dailyReset(): void {
    // While the counts of an older save still tell which they were.
    this.setDataByKey('signed_days', this.signedDays);
    const day = this.getDailySignInIndex() + 1;
    this.keep('daily_signin_index', day);
    this.emit('DAILY_SIGNIN_INDEX_CHANGED');
    this.setSignedIndex(day);
    this.keep('isDoubleRewarded', 0);
    this.emit('ACTIVITIES_DAILY_RESET');
  }

  private setSignedIndex(index: number): void {
    this.keep('signed_index', index);
    this.emit('DAILY_SIGNIN_STATE_CHANGED');
  }

  // Opening by itself

  private checkActivityAutoOpen(): void {
    if (!this.checkAutoOpenDailySignIn()) this.emit('CHECK_ACTIVITY_AUTO_OPEN_OVER');
  }

  private checkAutoOpenDailySignIn(): boolean {
    if (this.dailySignInAutoOpened || this.isDailySignIn() || this.isCanDailySignIn()) return false;
    if (this.guide?.checkIsGuideNow() || !this.isUnlock()) return false;
    if (ui.topZIndex() > 0) {
      this.once('ALL_PANELS_CLOSED', this.onHomeInSight);
      return true;
    }
    if (!this.calm.isHere) {
      this.calm.await(() => this.checkActivityAutoOpen());
      return true;
    }
    this.dailySignInAutoOpened = true;
    this.emit('OPEN_SIGN_PANEL', { closeCallback: () => this.checkActivityAutoOpen() });
    return true;
  }

  /** A lesson that has waited for the same moment goes first. */
  private onHomeInSight(): void {
    this.scheduleOnce(this.checkActivityAutoOpen);
  }

  /** Until the player is home again. */
  private stayClosed(): void {
    this.off('ALL_PANELS_CLOSED', this.onHomeInSight);
    this.unschedule(this.checkActivityAutoOpen);
    this.calm.forget();
  }

  /** Encoded once more than other numbers. */
  private read(field: (typeof FIELDS)[number]): number {
    return EncryptUtils.quickDecodeInt(this.getIntData(field));
  }

  private keep(field: (typeof FIELDS)[number], value: number): void {
    this.setIntData(field, EncryptUtils.quickEncodeInt(value), true);
  }
}
