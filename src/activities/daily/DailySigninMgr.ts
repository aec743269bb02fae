// The calendar of seven days. It moves on with each day on which the game was played.
import { Define } from '../../core/Define';
import { EncryptUtils } from '../../core/EncryptUtils';
import { Utils } from '../../core/Utils';
import { DataModule } from '../../data/DataModule';

interface SigninRecord {
  /** The calendar's day, from 0, without end. */
  daily_signin_index: number;
  /** Greater than the day once that day's reward is claimed. */
  signed_index: number;
  signed_count: number;
  /** 1 once today's second reward is claimed. */
  isDoubleRewarded: number;
}

const FIELDS = ['daily_signin_index', 'signed_index', 'signed_count', 'isDoubleRewarded'] as const;

export class DailySigninMgr extends DataModule<SigninRecord> {
  override moduleEncodeKey = 89;
  override initLock = true;

  override initDataKey(): void {
    super.initDataKey();
    for (const field of FIELDS) this.addDataKey(field);
  }

  override initData(): void {
    super.initData();
    for (const field of FIELDS) this.initIntData(field, 0);
  }

  /** The guide opens it; the module's own lock does not count. */
  override isUnlock(): boolean {
    const flag = Define.SIGN_START_CONDITION;
    return !flag || Boolean(Utils.getRootModel('GuideMgr')?.getFlag(flag));
  }

  getDailySignInIndex(): number {
    return this.read('daily_signin_index');
  }

  /** Whether today's reward has been taken. */
  isDailySignIn(): boolean {
    return this.getDailySignInIndex() < this.read('signed_index');
  }

  /** Whether the calendar is used up, in spite of the name. */
  isCanDailySignIn(): boolean {
    return this.getDailySignInIndex() >= this.ConfigMgr.getDailySignInLength();
  }

  isDailyDoubleRewarded(): number {
    return this.read('isDoubleRewarded');
  }

  /** Bent once more than other numbers. */
  private read(field: keyof SigninRecord): number {
    return EncryptUtils.quickDecodeInt(this.getIntData(field));
  }
}
