// The save manager in the chat app. Who may use the developer panel is known by his open id there.
import { settings } from '../../core/settings';
import { DataMgr } from '../../data/DataMgr';
import { log } from '../../engine/log';
import { promotionService } from './runtime';

export class WechatDataMgr extends DataMgr {
  /** Empty until the service has answered. It belongs to a person, so it never stands in the log. */
  sdkOpenId = '';

  override onHotUpdateCheckOver(): void {
    super.onHotUpdateCheckOver();
    this.sdkLogin();
  }

  /** Nothing waits for it. */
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
