/*
 * Replaces the ad player with one that merely keeps the callbacks, so the test ends each video by
 * hand. Caller callbacks and global events write into one shared list, and comparing that list
 * checks their order as well as their number.
 */
import { expect, test } from 'vitest';
import { startTestGame } from '../../../test/help/testGame';
import { GlobalEvent } from '../../core/GlobalEvent';
import { named } from '../../engine/names';
import { Ads } from '../../platform/game/Ads';
import type { RewardCallbacks } from '../../ui/rewards/RewardCallbacks';
import { classesOfActivities } from '../activities.names';

test('a finished video is counted, rewarded and reported once, in this order; a cancelled one is only reported', async () => {
  let video: RewardCallbacks = {};
  class Phone extends Ads {
    override showVideoAd(callbacks: RewardCallbacks): void {
      video = callbacks;
    }
  }
  const { ExtraRewardMgr } = classesOfActivities;
  const game = await startTestGame({}, { ExtraRewardMgr, ...named({ Ads: Phone }) });
  const rewards = game.get('ExtraRewardMgr');
  const messages: unknown[] = [];
  for (const event of ['ON_VIDEO_AD_SHOW', 'ON_WATCH_VIDEO_SUCCESS', 'ON_WATCH_VIDEO_FAIL'] as const) {
    GlobalEvent.on(event, (scene) => messages.push([event, scene]), rewards);
  }
  const ask = () =>
    rewards.getExtraReward({
      rewardScene: 'free_energy',
      // Pushes the counter instead of a constant: the expected 1 shows that the video was counted
      // before the caller's callback ran.
      success: () => messages.push(rewards.video_reward_times),
      fail: (reason) => messages.push(reason),
    });

  ask();
  video.success!();
  // This request is already settled, so neither the repeated success nor the late failure may add
  // a message.
  video.success!();
  video.fail!('暂无视频');
  ask();
  video.fail!('视频未播放完成');
  expect(messages).toEqual([
    ['ON_VIDEO_AD_SHOW', 'free_energy'],
    1,
    ['ON_WATCH_VIDEO_SUCCESS', 'free_energy'],
    ['ON_VIDEO_AD_SHOW', 'free_energy'],
    '视频未播放完成',
    ['ON_WATCH_VIDEO_FAIL', 'free_energy'],
  ]);

  // One video was finished, so the reset leaves 0 for the day and 1 in total.
  GlobalEvent.emit('DAILY_RESET');
  expect([rewards.video_reward_times, rewards.video_total_times]).toEqual([0, 1]);
});
