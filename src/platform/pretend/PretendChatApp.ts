// Simulated chat app, for browsers and tests.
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
  /**
   * Grows in the order of the calls and is never cleared here.
   */
  readonly reports: Report[] = [];
  /** Message of the app's own share menu. */
  message: ShareMessage | undefined;

  constructor(private readonly answers: PhoneAnswers) {}

  launchQuery(): Record<string, string> {
    return {};
  }

  /**
   * The HTTP status is dropped, so the callback can judge only by the error and the text.
   */
  request(...request: Parameters<ChatApp['request']>): void {
    host().http(request[0], (error, _status, text) => request[1](error, text));
  }

  /**
   * Uses the engine's own screen units, so a banner placed by these sizes needs no scaling in
   * `PretendBanner`.
   */
  getSystemInfo(): { model: string; windowWidth: number; windowHeight: number } {
    return { model: 'pretend', windowWidth: screen.width, windowHeight: screen.height };
  }

  /**
   * The copy separates the banner from the caller's object. To move it later, change the `style`
   * of the returned banner.
   */
  createBannerAd({ style }: { style: BannerStyle }): BannerAd {
    return new PretendBanner({ ...style });
  }

  /**
   * Shares the answers object, so a changed `rewardVideo` also affects videos that already exist.
   */
  createRewardedVideoAd(): RewardedVideoAd {
    return new PretendVideo(this.answers);
  }

  /** Not needed: browsers have their own menu. */
  showShareMenu(): void {}

  /**
   * Builds the message once, at registration, so it doesn't follow later changes in the game.
   * Another registration replaces it.
   */
  onShareMessage(message: () => ShareMessage): void {
    this.message = message();
  }

  setKeepScreenOn(): void {}

  reportEvent(name: string, parameters: Record<string, unknown>): void {
    this.reports.push({ name, parameters });
    log.info(name, parameters);
  }
}
