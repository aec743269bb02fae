// Interfaces to the chat app and its promotion service. The code that embeds the game provides both with `setChatApp`;
// `PretendChatApp` simulates the app.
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

/** Undefined, or without `isEnded`, counts as watched. */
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
  /** Sizes in window units. */
  getSystemInfo(): { model: string; windowWidth: number; windowHeight: number };
  /** May throw, like `createRewardedVideoAd`. */
  createBannerAd(options: { adUnitId: string; adIntervals: number; style: BannerStyle }): BannerAd;
  createRewardedVideoAd(options: { adUnitId: string }): RewardedVideoAd;
  showShareMenu(options: { withShareTicket: boolean }): void;
  /** The callback provides the message when the player shares from the app's menu. */
  onShareMessage(message: () => ShareMessage): void;
  setKeepScreenOn(options: { keepScreenOn: boolean }): void;
  reportEvent(name: string, parameters: Record<string, unknown>): void;
}

export interface PromotedGame {
  title: string;
  icon: string;
  appid: string;
}

export interface PromotionService {
  /** Resolves with the player's open id. */
  start(gameId: number, gamePath: string, channel: string, isDebug: boolean): Promise<string>;
  getSuggestList(isFresh: boolean, from: number, count: number): Promise<PromotedGame[]>;
  getRecommendInfo(stage: unknown): Promise<PromotedGame | undefined>;
  getTryPlayList(isFresh: boolean, from: number, count: number): Promise<PromotedGame[]>;
  /** Opens that game. `done` says whether the player accepted, and runs before the player returns. */
  navigate(game: PromotedGame): void;
  navigate(game: PromotedGame, place: number, done: (hasGone: boolean) => void): void;
}

let app: ChatApp | undefined;
let promotion: PromotionService | undefined;

/** Call it before the game starts. */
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
