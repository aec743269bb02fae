// What the chat app offers the game: a screen that stays on, reports, and other games to show.
import { settings } from '../../core/settings';
import { PlatformUtils } from '../../data/PlatformUtils';
import { log } from '../../engine/log';
import { chatApp, type PromotedGame, promotionService } from './runtime';

/** How much of a list is asked for. */
const ALL = [true, 0, 100] as const;

export class WechatUtils extends PlatformUtils {
  override onLoad(): void {
    super.onLoad();
    chatApp().setKeepScreenOn({ keepScreenOn: true });
  }

  override getAccountSaveKey(): string {
    return 'miniAccount1';
  }

  override reportEvent(name: string, parameters: Record<string, unknown> = {}): void {
    chatApp().reportEvent(name, parameters);
  }

  override getAdUnitId(): string {
    return settings.videoUnitId;
  }

  override isSupportHotGame(): boolean {
    return true;
  }

  override isSupportRecommendGame(): boolean {
    return true;
  }

  override isSupportExcitationAd(): boolean {
    return true;
  }

  getSuggestList(callback?: (games: PromotedGame[]) => void): void {
    answer('推荐广告列表', promotionService().getSuggestList(...ALL), callback);
  }

  getRecommendGame(stage: unknown, callback?: (game: PromotedGame | undefined) => void): void {
    answer('浮标广告数据', promotionService().getRecommendInfo(stage), callback);
  }

  getExcitationList(callback?: (games: PromotedGame[]) => void): void {
    answer('激励广告列表', promotionService().getTryPlayList(...ALL), callback);
  }
}

/** Without an answer whoever asked keeps what he shows. */
function answer<T>(name: string, request: Promise<T>, callback: ((result: T) => void) | undefined): void {
  request.then(
    (result) => {
      log.info(name, result);
      callback?.(result);
    },
    (error: unknown) => log.info(name, error),
  );
}
