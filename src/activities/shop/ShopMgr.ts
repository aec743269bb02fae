// The market: gems for videos, six goods that change, and coins for a video when they run short.
import type { Collecting, Village } from '../../base/types';
import { Define } from '../../core/Define';
import { EncryptUtils } from '../../core/EncryptUtils';
import { ItemId } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { DataModule } from '../../data/DataModule';
import type { Callbacks } from '../../items/types';
import type { ExtraRewards } from '../types';

/** By the id of an offer. */
type ByOffer = Record<string, number>;

interface ShopRecord {
  /** Videos watched towards each offer's next reward. */
  videoTimes: ByOffer;
  /** Videos watched today, anywhere in the game. This and the hour are bent twice. */
  daily_video_times: number;
  /** Rewards taken today. */
  video_Rewarded_Times: ByOffer;
  /** The goods bought since they last changed, by slot. */
  purchasedRecord: Record<number, 1>;
  /** The hour of the day in which the goods last changed. */
  last_Refresh_Time_Index: number;
  /** In the server's seconds. */
  last_reward_time: ByOffer;
  exchange_coin_num: number;
  /** When coins were last offered, in the server's seconds. */
  exchange_coin_time: number;
  /** From it the same goods are rolled again; 0: none yet. */
  shop_random_seed: number;
}

export class ShopMgr extends DataModule<ShopRecord> {
  override moduleEncodeKey = 79;
  override initLock = true;

  override getModuleVersion(): number {
    return 4;
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('videoTimes');
    this.addDataKey('daily_video_times');
    this.addDataKey('video_Rewarded_Times');
    this.addDataKey('purchasedRecord');
    this.addDataKey('last_Refresh_Time_Index');
    this.addDataKey('last_reward_time');
    this.addDataKey('exchange_coin_num');
    this.addDataKey('exchange_coin_time');
    this.addDataKey('shop_random_seed');
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('videoTimes', {});
    this.initIntData('daily_video_times', 0);
    this.setDataByKey('video_Rewarded_Times', {});
    this.setDataByKey('purchasedRecord', {});
    this.initIntData('last_Refresh_Time_Index', 0);
    this.setDataByKey('last_reward_time', {});
    this.initIntData('exchange_coin_num', 0);
    this.initIntData('exchange_coin_time', 0);
    this.initIntData('shop_random_seed', 0);
  }

  getVideoTimesById(offer: string): number {
    return this.getDataByKey('videoTimes', {})[offer] ?? 0;
  }

  getRewardTimesById(offer: string): number {
    return this.getDataByKey('video_Rewarded_Times', {})[offer] ?? 0;
  }

  getDailyVideoTimes(): number {
    return EncryptUtils.quickDecodeInt(this.getIntData('daily_video_times'));
  }

  getLastRefreshTimeIndex(): number {
    return EncryptUtils.quickDecodeInt(this.getIntData('last_Refresh_Time_Index'));
  }

  isItemPurchased(slot: number): number {
    return this.getDataByKey('purchasedRecord', {})[slot] ?? 0;
  }

  /** Coins for a video, to a village that is neither new nor rich, and not twice in a row. */
  canExchangeCoin(): boolean {
    const mainLevel = Utils.findManager<Village>('NewUnitMgr')?.getUnitMaxLevel('main') ?? 0;
    return (
      Define.EXCHANGE_COIN_OPEN !== 0 &&
      (Utils.getRootModel('ExtraRewardMgr')?.video_reward_times ?? 0) < Define.EXCHANGE_COIN_VIDEO_TODAY_LIMT &&
      mainLevel >= Define.EXCHANGE_COIN_UNIT_LIMIT_MIN &&
      mainLevel <= Define.EXCHANGE_COIN_UNIT_LIMIT_MAX &&
      Math.abs(this.PlatformUtils.getServerTime() - this.getExchangeCoinTime()) >= Define.EXCHANGE_COIN_CD &&
      Utils.random(100) <= Define.EXCHANGE_COIN_PROBABILITY
    );
  }

  /** What the huts earn in half an hour, in whole thousands. */
  getExchangeCoinAmount(): number {
    const aMinute = Utils.findManager<Collecting>('UnitCollectMgr')?.getAllUnitCollectVelocity() ?? 0;
    return 1000 * Math.floor((aMinute * Define.EXCHANGE_COIN_RATE) / 1000);
  }

  /** It is granted here, since the panel may have gone when the video ends. */
  exchangeCoinByVideo(callbacks: Callbacks): void {
    Utils.findManager<ExtraRewards>('ExtraRewardMgr')?.getExtraReward({
      rewardScene: Define.EXTRA_REWARD_SCENE.EXCHANGE_COIN,
      rewardMode: Define.EXTRA_REWARD_MODE.VIDEO,
      success: () => {
        Utils.getRootModel('ItemMgr')?.addItem(ItemId.COIN, this.getExchangeCoinAmount());
        this.setExchangeCoinTimes(this.getExchangeCoinTimes() + 1);
        callbacks.success?.();
      },
      fail: callbacks.fail,
    });
  }

  getExchangeCoinTimes(): number {
    return this.getIntData('exchange_coin_num');
  }

  setExchangeCoinTimes(times: number): void {
    this.setIntData('exchange_coin_num', times, true);
  }

  getExchangeCoinTime(): number {
    return this.getIntData('exchange_coin_time');
  }

  setExchangeCoinTime(time: number): void {
    this.setIntData('exchange_coin_time', time, true);
  }
}
