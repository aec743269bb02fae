// What the game uses of the chat app that it runs in there, and of the service that promotes other games. Whoever brings
// the game into the app fills both in; `PretendChatApp` stands for them where there is none.
import { type MiniGame, miniGames } from '../phone/common/MiniGame';

export interface BannerStyle {
  left: number;
  top: number;
  width?: number;
}

export interface BannerAd {
  style: BannerStyle;
  onResize(heard: (size: { width: number; height: number }) => void): void;
  onError(heard: (error: unknown) => void): void;
  onLoad(heard: () => void): void;
  show(): void;
  hide(): void;
  destroy(): void;
}

/** Nothing at all, or no word on its end, counts as watched. */
export type VideoResult = { isEnded: boolean } | undefined;

export interface RewardedVideoAd {
  onLoad(heard: () => void): void;
  onError(heard: (error: unknown) => void): void;
  onClose(heard: (result: VideoResult) => void): void;
  load(): Promise<void>;
  show(): Promise<void>;
  destroy(): void;
}

export interface ShareMessage {
  imageUrlId: string;
  imageUrl: string;
  title: string;
}

export interface ChatApp extends MiniGame {
  /** Sizes in the app's own window units. */
  getSystemInfo(): { model: string; windowWidth: number; windowHeight: number };
  /** May throw, as the next one may. */
  createBannerAd(options: { adUnitId: string; adIntervals: number; style: BannerStyle }): BannerAd;
  createRewardedVideoAd(options: { adUnitId: string }): RewardedVideoAd;
  showShareMenu(options: { withShareTicket: boolean }): void;
  /** Asked whenever the player shares from the app's own menu. */
  onShareMessage(message: () => ShareMessage): void;
  setKeepScreenOn(options: { keepScreenOn: boolean }): void;
  reportEvent(name: string, parameters: Record<string, unknown>): void;
}

export interface PromotedGame {
  title: string;
  /** Address of its picture. */
  icon: string;
  appid: string;
}

export interface PromotionService {
  /** Resolves with the player's open id. */
  start(gameId: number, gamePath: string, channel: string, isDebug: boolean): Promise<string>;
  getSuggestList(isFresh: boolean, from: number, count: number): Promise<PromotedGame[]>;
  getRecommendInfo(stage: unknown): Promise<PromotedGame | undefined>;
  getTryPlayList(isFresh: boolean, from: number, count: number): Promise<PromotedGame[]>;
  /** Takes the player to that game. The second form says whether he went, before he is back. */
  navigate(game: PromotedGame): void;
  navigate(game: PromotedGame, place: number, done: (hasGone: boolean) => void): void;
}

let app: ChatApp | undefined;
let promotion: PromotionService | undefined;

/** Before the game starts. */
export function setChatApp(nextApp: ChatApp | undefined, nextPromotion: PromotionService | undefined): void {
  app = nextApp;
  promotion = nextPromotion;
  if (nextApp) miniGames.wechat = nextApp;
  else delete miniGames.wechat;
}

export const hasChatApp = (): boolean => app !== undefined;

export function chatApp(): ChatApp {
  if (!app) throw new Error('The game does not run in the chat app');
  return app;
}

export function promotionService(): PromotionService {
  if (!promotion) throw new Error('There is no service that promotes games');
  return promotion;
}
