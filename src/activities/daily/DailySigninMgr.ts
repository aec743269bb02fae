// Sign-in calendar of seven days. Advances on each day on which the game is played.
import { Define } from '../../core/Define';
import { EncryptUtils } from '../../core/EncryptUtils';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { DataModule } from '../../data/DataModule';

interface SigninRecord {
  /** Current day from 0; keeps counting after the last one. */
  daily_signin_index: number;
  /** Greater than `daily_signin_index` once today's reward is claimed. */
  signed_index: number;
  signed_count: number;
  isDoubleRewarded: number;
  /** Days whose reward was claimed. Older saves only have `signed_count`. */
  signed_days: number[];
}

const FIELDS = ['daily_signin_index', 'signed_index', 'signed_count', 'isDoubleRewarded'] as const;

/** Rewards of one day; the second is the same again, on days where the table allows it. */
export type SigninReward = 'first' | 'second';

export class DailySigninMgr extends DataModule<SigninRecord> {
  override moduleEncodeKey = 89;
  override initLock = true;
  /** Not saved: the calendar opens by itself once per session. */
  private dailySignInAutoOpened = false;
  /** Requested videos by reward and day, e.g. "first 3". */
  private readonly awaited = new Set<string>();

  override onLoad(): void {
    super.onLoad();
    this.on('DAILY_RESET', this.dailyReset);
    this.on('CHECK_ACTIVITY_AUTO_OPEN', this.checkActivityAutoOpen);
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

  /** Data of other versions isn't compatible, so it is reset. */
  override onModuleVersionChanged(): void {
    this.initData();
    this.save();
  }

  /** Unlocked by a guide flag; the module's own lock is ignored. */
  override isUnlock(): boolean {
    const flag = Define.SIGN_START_CONDITION;
    return !flag || Boolean(this.guide?.getFlag(flag));
  }

  private get guide() {
    return Utils.getRootModel('GuideMgr');
  }

  /** 1 while today's reward can be claimed. */
  override hasRedPoint(): number {
    return this.isUnlock() && !this.isDailySignIn() && !this.isCanDailySignIn() ? 1 : 0;
  }

  getDailySignInIndex(): number {
    return this.read('daily_signin_index');
  }

  /** Whether today's reward was claimed. */
  isDailySignIn(): boolean {
    return this.getDailySignInIndex() < this.read('signed_index');
  }

  /** Whether the reward of `day` was claimed. False for skipped days. */
  isSigned(day: number): boolean {
    return this.signedDays.includes(day);
  }

  /** For saves without `signed_days`, assumes the last `signed_count` days. */
  private get signedDays(): number[] {
    const end = this.read('signed_index');
    const start = end - this.read('signed_count');
    const days = this.ConfigMgr.getDailySignInList().map((_, day) => day);
    return this.getDataByKey(
      'signed_days',
      days.filter((day) => day >= start && day < end),
    );
  }

  /** Despite its name: whether the calendar is used up. */
  isCanDailySignIn(): boolean {
    return this.getDailySignInIndex() >= this.ConfigMgr.getDailySignInLength();
  }

  isDailyDoubleRewarded(): number {
    return this.read('isDoubleRewarded');
  }

  canDailyDoubleRewarded(day: number): number {
    return this.ConfigMgr.getDailySignInCanDoubleConfig(day);
  }

  /** Remembers a requested video, so that it pays `day` (once) even if it ends after midnight. */
  awaitVideo(reward: SigninReward, day: number): void {
    this.awaited.add(`${reward} ${day}`);
  }

  /** Returns 0 if there is nothing to claim. */
  claimDailySignInReward(day: number): ItemRecord[] | 0 {
    if (!this.isOpen('first', day, this.isDailySignIn())) return 0;
    this.setDataByKey('signed_days', [...this.signedDays, day], true);
    if (day === this.getDailySignInIndex()) this.setSignedIndex(day + 1);
    this.keep('signed_count', this.read('signed_count') + 1);
    return this.grant(day);
  }

  /** Returns undefined if there is nothing to claim. */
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

  private dailyReset(): void {
    // Saved before the changes below, because older saves derive it from these counts.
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

  private checkActivityAutoOpen(): void {
    if (!this.checkAutoOpenDailySignIn()) this.emit('CHECK_ACTIVITY_AUTO_OPEN_OVER');
  }

  private checkAutoOpenDailySignIn(): boolean {
    if (this.dailySignInAutoOpened || this.isDailySignIn() || this.isCanDailySignIn()) return false;
    if (this.guide?.checkIsGuideNow() || !this.isUnlock()) return false;
    this.dailySignInAutoOpened = true;
    this.emit('OPEN_SIGN_PANEL', { isUnasked: true, closeCallback: () => this.checkActivityAutoOpen() });
    return true;
  }

  /** These fields are encoded twice. */
  private read(field: (typeof FIELDS)[number]): number {
    return EncryptUtils.quickDecodeInt(this.getIntData(field));
  }

  private keep(field: (typeof FIELDS)[number], value: number): void {
    this.setIntData(field, EncryptUtils.quickEncodeInt(value), true);
  }
}
