// Gem offers in the shop, paid with reward videos or free after a cooldown.
import { keyed } from '../table';

export interface ShopRow {
  id: string;
  /** totalVideo: counts all videos of the day; video: counts those of this offer. */
  type: 'totalVideo' | 'video' | 'free';
  icon: string;
  rewardScene?: string;
  functionBtn: string;
  index: number;
  videoTimes: number;
  /** Payouts per day, and the cooldown after each in seconds. */
  maxTimes: number;
  reward: string;
  cd: number;
  /** Other offers for which a video counts too. */
  shareId?: string;
}

export const ShopConfig = keyed<ShopRow>(['id', 'type', 'icon', 'rewardScene', 'functionBtn', 'index', 'videoTimes', 'maxTimes', 'reward', 'cd', 'shareId'], () => [
  ['gem_extra', 'totalVideo', 'item/gemtotal', 'shop_video_times', 'ShopAddVideoTimes', 0, 5, 20, 'gem|10', 0, null],
  ['gem_free', 'free', 'item/gem1', null, 'GemFree', 4, 0, 6, 'gem|5', 300, null],
  ['gem_20', 'video', 'item/gem2', 'shop_gem_small', 'GemVideoSmall', 3, 1, 10, 'gem|10', 180, 'gem_40;gem_100'],
  ['gem_40', 'video', 'item/gem3', 'shop_gem_mid', 'GemVideoMid', 2, 2, 10, 'gem|25', 360, 'gem_100'],
  ['gem_100', 'video', 'item/gem4', 'shop_gem_big', 'GemVideoBig', 1, 5, 10, 'gem|70', 600, null],
]);
