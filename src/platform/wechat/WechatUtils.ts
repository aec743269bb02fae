// Platform functions of the chat app: keeps the screen on, reports events and lists promoted games.
import { settings } from '../../core/settings';
import { PlatformUtils } from '../../data/PlatformUtils';
import { log } from '../../engine/log';
import { chatApp, type PromotedGame, promotionService } from './runtime';

/** Arguments for a whole list: fresh, from index 0, at most 100 games. */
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

/** Doesn't call back on failure, so the caller keeps its current list. */
function answer<T>(name: string, request: Promise<T>, callback: ((result: T) => void) | undefined): void {
  request.then(
    (result) => {
      log.info(name, result);
      callback?.(result);
    },
    (error: unknown) => log.info(name, error),
  );
}
