// Runtime of a chat or video app in which the game can run. The code that embeds the game provides it.
import type { HttpRequest } from '../../../engine/host/host';

export interface MiniGame {
  launchQuery(): Record<string, string>;
  request(request: HttpRequest, done: (error: Error | undefined, answer: string) => void): void;
}

export const miniGames: { wechat?: MiniGame; bytedance?: MiniGame; kuaishou?: MiniGame } = {};
