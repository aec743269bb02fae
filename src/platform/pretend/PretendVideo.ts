// The chat app's one video for rewards: ready again some moments after it was closed.
import type { RewardedVideoAd, VideoResult } from '../wechat/runtime';
import { type PhoneAnswers, PLAYER } from './PhoneAnswers';
import { Question } from './Question';
import { showAdvert } from './showAdvert';

export class PretendVideo implements RewardedVideoAd {
  private loaded = () => {};
  private closed: (result: VideoResult) => void = () => {};

  constructor(private readonly answers: PhoneAnswers) {}

  onLoad(heard: () => void): void {
    this.loaded = heard;
    queueMicrotask(heard);
  }

  /** A video that can't be shown says so when it is asked for. */
  onError(): void {}

  onClose(heard: (result: VideoResult) => void): void {
    this.closed = heard;
  }

  async load(): Promise<void> {
    if (this.answers.rewardVideo === 'error') throw new Error('there is no video');
  }

  async show(): Promise<void> {
    await this.load();
    const end = (ending: string) => {
      this.closed({ isEnded: ending === 'finish' });
      queueMicrotask(this.loaded);
    };
    if (this.answers.rewardVideo === PLAYER) showAdvert('VideoAdvert', end);
    else queueMicrotask(() => end(new Question(this.answers.rewardVideo).next()));
  }

  destroy(): void {
    this.loaded = () => {};
    this.closed = () => {};
  }
}
