// Requests reward videos and counts them. Each offer decides itself who may request one, and how often.
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { NewDataModule } from '../../data/NewDataModule';
import type { Callbacks } from '../../items/types';
import { NO_VIDEO } from '../../ui/rewards/RewardCallbacks';
import { VideoWait } from '../../ui/rewards/VideoWait';

interface ExtraRewardRequest extends Callbacks {
  /** Offer that requests the video, one of `EXTRA_REWARD_SCENE`. */
  rewardScene: string;
  /** One of `EXTRA_REWARD_MODE`; default: a video. */
  rewardMode?: number;
}

interface ExtraRewardRecord {
  /** Videos since midnight. */
  video_reward_times: number;
  /**
   * Not touched by the daily reset.
   */
  video_total_times: number;
  share_reward_times: number;
  share_total_times: number;
}

/**
 * Drives both the registration and the zeroing of the stored fields, so a new counter must be
 * added here as well as to `ExtraRewardRecord`.
 */
const COUNTERS = ['video_reward_times', 'video_total_times', 'share_reward_times', 'share_total_times'] as const;
const { NONE, SHARE } = Define.EXTRA_REWARD_MODE;

export class ExtraRewardMgr extends NewDataModule<ExtraRewardRecord> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.ExtraRewardMgr;

  override onLoad(): void {
    super.onLoad();
    this.on('DAILY_RESET', this.onDailyReset);
  }

  override getModuleVersion(): number {
    return 2;
  }

  override initDataKey(): void {
    super.initDataKey();
    for (const counter of COUNTERS) this.addIntDataKey(counter);
  }

  override initData(): void {
    super.initData();
    for (const counter of COUNTERS) this.initDataByKey(counter, 0);
  }

  get video_reward_times(): number {
    return this.getDataByKey('video_reward_times', 0);
  }

  get video_total_times(): number {
    return this.getDataByKey('video_total_times', 0);
  }

  /**
   * A missing mode means a video. For a video, `takeWatched` is asked first: if it says yes,
   * `success` runs at once, without an ad, an event or a change of the counters.
   */
  getExtraReward(request: ExtraRewardRequest): void {
    if (request.rewardMode === NONE) request.fail?.('视频尚未加载完成');
    else if (request.rewardMode === SHARE) this.getExtraRewardByShare(request);
    else if (Utils.fieldMgr('RoomMgr')?.takeWatched(request.rewardScene)) request.success?.();
    else this.getExtraRewardByVideo(request);
  }

  getExtraRewardByVideo({ rewardScene, success, fail }: ExtraRewardRequest): void {
    this.emit('ON_VIDEO_AD_SHOW', rewardScene);
    // A request ends as answered, either directly or by way of given up. If the wait gives up,
    // `fail` gets `NO_VIDEO`. A success that arrives afterwards is still counted and rewarded, so
    // a caller can get `fail` and then `success`. A failure that arrives afterwards is swallowed,
    // because the caller has already been told.
    let state: 'awaited' | 'given up' | 'answered' = 'awaited';
    const stopWaiting = VideoWait.begin(() => {
      state = 'given up';
      fail?.(NO_VIDEO);
    });
    // Some platforms report the end of a video twice. Only the first report counts, however late it is.
    const answer = (isWatched: boolean, reason = '') => {
      // The old state is kept for the checks below, while the new one is set before any callback
      // runs. A second report made from inside a callback therefore finds the request answered.
      const before = state;
      state = 'answered';
      stopWaiting();
      if (before === 'answered') return;
      if (isWatched) {
        // Counting comes first, so a caller that reads the counters in `success` finds this video
        // included.
        this.count('video_reward_times');
        this.count('video_total_times');
        success?.();
        this.emit('ON_WATCH_VIDEO_SUCCESS', rewardScene);
      } else if (before === 'awaited') {
        fail?.(reason);
        this.emit('ON_WATCH_VIDEO_FAIL', rewardScene);
      }
    };
    const callbacks = { success: () => answer(true), fail: (reason?: string) => answer(false, reason) };
    // Without `Ads` nothing is requested, and only the callback given to `VideoWait` can still end
    // the request.
    Utils.getRootModel('Ads')?.showVideoAd(callbacks, rewardScene);
  }

  /**
   * Unlike a video, a share sets up no wait and emits no event here. A missing reason reaches the
   * caller as an empty string.
   */
  getExtraRewardByShare({ rewardScene, success, fail }: ExtraRewardRequest): void {
    const shared = () => {
      this.count('share_reward_times');
      success?.();
    };
    Utils.getRootModel('Share')?.share(rewardScene, { success: shared, fail: (reason = '') => fail?.(reason) });
  }

  private count(counter: keyof ExtraRewardRecord): void {
    this.setDataByKey(counter, this.getDataByKey(counter, 0) + 1, true);
  }

  private onDailyReset(): void {
    this.setDataByKey('video_reward_times', 0);
    this.setDataByKey('share_reward_times', 0, true);
  }
}
