// Gem offers of the shop. Each pays after some videos or a cooldown, a limited number of times a day.
import { EncryptUtils } from '../../core/EncryptUtils';
import { ShopCommodityType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { parseIds, parseItem } from '../../data/cells';
import { DataModule } from '../../data/DataModule';
import type { ShopRow } from '../../tables/activities/ShopConfig';
import { watchVideo } from '../../ui/rewards/watchVideo';

type ByOffer = Record<string, number>;

export interface ShopRecord {
  /** Videos watched towards the next reward. */
  videoTimes: ByOffer;
  /** Videos watched today, in the whole game. Encoded twice, like `last_Refresh_Time_Index`. */
  daily_video_times: number;
  /** Rewards claimed today. */
  video_Rewarded_Times: ByOffer;
  /** Items bought since the last refresh, by slot. */
  purchasedRecord: Record<number, 1>;
  /** Hour of the day of the last refresh. */
  last_Refresh_Time_Index: number;
  /** Server time in seconds. */
  last_reward_time: ByOffer;
  exchange_coin_num: number;
  /** Last time the coin offer was shown, server time in seconds. */
  exchange_coin_time: number;
  /** Seed of the current items; 0 if none were rolled yet. */
  shop_random_seed: number;
}

export interface Commodity {
  id: string;
  config: ShopRow;
}

const USED_UP = '今日奖励次数已达上限！';

export abstract class ShopOffers extends DataModule<ShopRecord> {
  override onLoad(): void {
    super.onLoad();
    this.on('ON_WATCH_VIDEO_SUCCESS', this.addDailyVideoTimes);
  }

  getAllCommodityConfig(): Commodity[] {
    const rows = Object.entries(this.ConfigMgr.getShopConfig());
    return rows.map(([id, config]) => ({ id, config })).sort((a, b) => a.config.index - b.config.index);
  }

  getAllCommodityConfigByType(type: ShopCommodityType): Commodity[] {
    return this.getAllCommodityConfig().filter(({ config }) => config.type === type);
  }

  getCommodityConfigById(id: string): ShopRow | 0 {
    return this.ConfigMgr.getShopConfig()[id] ?? 0;
  }

  getRewardById(id: string): ItemRecord[] {
    const row = this.getCommodityConfigById(id);
    return row ? [parseItem(row.reward)] : [];
  }

  getVideoTimesById(id: string): number {
    return this.getDataByKey('videoTimes', {})[id] ?? 0;
  }

  getRewardTimesById(id: string): number {
    return this.getDataByKey('video_Rewarded_Times', {})[id] ?? 0;
  }

  getDailyVideoTimes(): number {
    return EncryptUtils.quickDecodeInt(this.getIntData('daily_video_times'));
  }

  /** Videos watched today, minus those already spent on this offer. */
  getDailyLeftVideoTimes(id: string): number {
    const row = this.getCommodityConfigById(id);
    return this.getDailyVideoTimes() - this.getRewardTimesById(id) * (row ? row.videoTimes : 0);
  }

  /** Remaining cooldown in seconds; 0 or less if there is none. */
  getRewardNextCdTime(id: string): number {
    const times = this.getDataByKey('last_reward_time', {});
    const row = this.getCommodityConfigById(id);
    if (!row || !times[id]) return 0;
    const now = this.PlatformUtils.getServerTime();
    // The clock was set back. Restart the cooldown, or it would last until the old time.
    if (times[id] > now) times[id] = now;
    return row.cd - (now - times[id]);
  }

  isVideoFree(id: string): number {
    return this.getRewardNextCdTime(id) <= 0 ? 1 : 0;
  }

  isRewardedTimesLimit(id: string): number {
    const row = this.getCommodityConfigById(id);
    return row && this.getRewardTimesById(id) < row.maxTimes ? 0 : 1;
  }

  isVideoCanReward(id: string): number {
    const row = this.getCommodityConfigById(id);
    if (!row || this.isRewardedTimesLimit(id) || !this.isVideoFree(id)) return 0;
    const isTotal = row.type === ShopCommodityType.TOTAL_VIDEO;
    const watched = isTotal ? this.getDailyLeftVideoTimes(id) : this.getVideoTimesById(id);
    return watched >= row.videoTimes ? 1 : 0;
  }

  /** 1 if an offer can be claimed without watching another video. */
  override hasRedPoint(): number {
    const types: readonly string[] = [ShopCommodityType.TOTAL_VIDEO, ShopCommodityType.FREE];
    const offers = this.getAllCommodityConfig().filter(({ config }) => types.includes(config.type));
    return offers.some(({ id }) => this.isVideoCanReward(id)) ? 1 : 0;
  }

  /** Remaining cooldown of the first offer in the table that has one; otherwise 0. */
  getNextRewardTime(): number {
    const waits = Object.keys(this.ConfigMgr.getShopConfig()).map((id) => this.getRewardNextCdTime(id));
    return waits.find((wait) => wait > 0) ?? 0;
  }

  onPressedVideoBtn(id: string, rewardScene: string, done?: () => void): void {
    if (this.refuseUsedUp(id)) return;
    watchVideo(rewardScene, () => {
      this.addVideoTimes(id, 1);
      done?.();
    });
  }

  /** Also counts for the offers in `shareId`, unless they are on cooldown. */
  addVideoTimes(id: string, times: number): void {
    const row = this.getCommodityConfigById(id);
    if (!row) return;
    const counted = Math.floor(times) > 0 ? Math.floor(times) : 1;
    const shared = parseIds(row.shareId).filter((other) => this.isVideoFree(other));
    const watched = this.getDataByKey('videoTimes', {});
    for (const offer of [id, ...shared]) {
      const { videoTimes } = this.ConfigMgr.getShopConfig()[offer]!;
      watched[offer] = Math.min(videoTimes, this.getVideoTimesById(offer) + counted);
    }
    this.save();
    this.emit('ADD_SHOP_VIDEO_TIMES');
  }

  private addDailyVideoTimes(): void {
    this.setIntData('daily_video_times', EncryptUtils.quickEncodeInt(this.getDailyVideoTimes() + 1), true);
    this.emit('DAILY_VIDEO_TIMES_CHANGED');
  }

  /** Checks again, because the button may be out of date. */
  onPressedRewardBtn(id: string, done?: (granted: ItemRecord[]) => void, fail?: () => void): void {
    if (this.refuseUsedUp(id, fail)) return;
    if (!this.isVideoCanReward(id)) {
      fail?.();
      return;
    }
    this.getDataByKey('videoTimes', {})[id] = 0;
    this.getDataByKey('last_reward_time', {})[id] = this.PlatformUtils.getServerTime();
    this.getDataByKey('video_Rewarded_Times', {})[id] = this.getRewardTimesById(id) + 1;
    this.save();
    done?.(Utils.getRootModel('ItemMgr')?.addItems(this.getRewardById(id)) ?? []);
  }

  private refuseUsedUp(id: string, fail?: () => void): boolean {
    if (!this.isRewardedTimesLimit(id)) return false;
    Utils.showTip(USED_UP);
    fail?.();
    return true;
  }
}
