// The chat app for the game to run in where there is none: in a browser and in tests.
import { host } from '../../engine/host/host';
import { log } from '../../engine/log';
import { screen } from '../../engine/screen';
import type { BannerAd, BannerStyle, ChatApp, RewardedVideoAd, ShareMessage } from '../wechat/runtime';
import type { PhoneAnswers } from './PhoneAnswers';
import { PretendBanner } from './PretendBanner';
import { PretendVideo } from './PretendVideo';

export interface Report {
  name: string;
  parameters: Record<string, unknown>;
}

export class PretendChatApp implements ChatApp {
  readonly reports: Report[] = [];
  /** What friends read when the player shares from the app's menu. */
  message: ShareMessage | undefined;

  constructor(private readonly answers: PhoneAnswers) {}

  launchQuery(): Record<string, string> {
    return {};
  }

  request(...request: Parameters<ChatApp['request']>): void {
    host().http(request[0], (error, _status, text) => request[1](error, text));
  }

  getSystemInfo(): { model: string; windowWidth: number; windowHeight: number } {
    return { model: 'pretend', windowWidth: screen.width, windowHeight: screen.height };
  }

  createBannerAd({ style }: { style: BannerStyle }): BannerAd {
    return new PretendBanner({ ...style });
  }

  createRewardedVideoAd(): RewardedVideoAd {
    return new PretendVideo(this.answers);
  }

  /** The browser has a menu of its own. */
  showShareMenu(): void {}

  onShareMessage(message: () => ShareMessage): void {
    this.message = message();
  }

  setKeepScreenOn(): void {}

  reportEvent(name: string, parameters: Record<string, unknown>): void {
    this.reports.push({ name, parameters });
    log.info(name, parameters);
  }
}
