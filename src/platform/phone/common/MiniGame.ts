// The runtime of a chat or video app that the game may run in. Whoever brings the game there fills in its own.
import type { HttpRequest } from '../../../engine/host/host';

export interface MiniGame {
  /** What the game was opened with. */
  launchQuery(): Record<string, string>;
  request(request: HttpRequest, done: (error: Error | undefined, answer: string) => void): void;
}

export const miniGames: { wechat?: MiniGame; bytedance?: MiniGame; kuaishou?: MiniGame } = {};
