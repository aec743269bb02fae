// Simulated promotion service with three invented games.
import { host } from '../../engine/host/host';
import type { PromotedGame, PromotionService } from '../wechat/runtime';
import page from './pages/otherGame.html?url&no-inline';

/**
 * The encoding is needed because a bare # would begin the URL's fragment and cut off the picture:
 * '#7cc4d8' becomes '%237cc4d8'.
 */
const picture = (color: string, sign: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="128" height="128"><rect width="128" height="128" rx="28" fill="${color}"/>${sign}</svg>`,
  )}`;

export const OPEN_ID = 'open-id-of-a-moss-friend';

const GAMES: readonly PromotedGame[] = [
  { appid: 'pond', title: '小池塘', icon: picture('#7cc4d8', '<circle cx="64" cy="70" r="30" fill="#fffaf0"/>') },
  { appid: 'hill', title: '风车山的夏天', icon: picture('#e8a54b', '<path d="M20 104 64 28l44 76z" fill="#fffaf0"/>') },
  {
    appid: 'moon',
    title: '月亮面包房',
    icon: picture('#7a6bb0', '<path d="M80 26a42 42 0 1 0 0 76 50 50 0 0 1 0-76z" fill="#fffaf0"/>'),
  },
];

export class PretendPromotion implements PromotionService {
  async start(): Promise<string> {
    return OPEN_ID;
  }

  /**
   * A new array each time, so callers may sort or shorten it. The game objects in it are shared.
   */
  async getSuggestList(): Promise<PromotedGame[]> {
    return [...GAMES];
  }

  async getRecommendInfo(): Promise<PromotedGame> {
    // Relies on a random number below 1: with three games, 0.5 gives 1.5 and so index 1, and 0.99
    // gives index 2.
    return GAMES[Math.floor(host().random() * GAMES.length)]!;
  }

  async getTryPlayList(): Promise<PromotedGame[]> {
    return [...GAMES];
  }

  /**
   * Reports success at once, without waiting for the player's return. `ExcitationItem` needs that
   * report to announce the visit.
   */
  navigate(_game: PromotedGame, _place?: number, done?: (hasGone: boolean) => void): void {
    host().openUrl(page);
    done?.(true);
  }
}
