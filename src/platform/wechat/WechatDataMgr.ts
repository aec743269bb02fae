// Save manager in the chat app. Identifies developers by their open id there.
import { settings } from '../../core/settings';
import { DataMgr } from '../../data/DataMgr';
import { log } from '../../engine/log';
import { promotionService } from './runtime';

export class WechatDataMgr extends DataMgr {
  /** The player's open id; empty until the login answers. Personal data: never log it. */
  sdkOpenId = '';

  override onHotUpdateCheckOver(): void {
    super.onHotUpdateCheckOver();
    this.sdkLogin();
  }

  /** Runs in the background; the game doesn't wait for it. */
  sdkLogin(): void {
    promotionService()
      .start(this.PlatformUtils.getGameId(), this.PlatformUtils.getGamePath(), '', false)
      .then((openId) => {
        log.info('获得openid');
        this.sdkOpenId = openId;
      })
      .catch((error: unknown) => log.warn('初始化失败.', error));
  }

  override isGM(): boolean {
    return settings.everybodyIsMaster || settings.gameMasterOpenIds.includes(this.sdkOpenId);
  }
}
