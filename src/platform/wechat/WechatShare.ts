// Sharing by the chat app's menu, with a fixed message.
import { settings } from '../../core/settings';
import { log } from '../../engine/log';
import { Share } from '../game/Share';
import { chatApp, type ShareMessage } from './runtime';

/**
 * Switches on the app's share menu at start and registers one message, built once, for each share.
 * If the app throws, the error is logged and the game goes on; when the menu call fails, no
 * message is registered either.
 */
export class WechatShare extends Share {
  override start(): void {
    this.init();
  }

  override isSupportShare(): boolean {
    return true;
  }

  override init(): void {
    const message: ShareMessage = {
      imageUrlId: 'share_01',
      imageUrl: settings.shareImageUrl,
      title: '有人吗？救命啊！！！',
    };
    try {
      chatApp().showShareMenu({ withShareTicket: true });
      chatApp().onShareMessage(() => message);
    } catch (error) {
      log.error(error);
    }
  }
}
