// Simulated reward video of the chat app. The next one is ready as soon as the last is closed.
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

  /** Not needed: `show` and `load` reject instead. */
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
