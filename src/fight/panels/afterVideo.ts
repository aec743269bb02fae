import type { OneVideo } from '../../ui/rewards/OneVideo';

/** What is offered in a fight may ask for a reward video first. */
export function afterVideo(video: OneVideo | false, rewardScene: string | undefined, success: () => void): void {
  if (video) video.watch(rewardScene ?? '', success);
  else success();
}
