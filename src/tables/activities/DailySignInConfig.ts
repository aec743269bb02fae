// Rewards of the seven-day sign-in calendar.
import { list } from '../table';

export interface DailySignInRow {
  reward1: string;
  /** 1: the reward can be claimed a second time. */
  canDouble?: number;
}

export const DailySignInConfig = list<DailySignInRow>(['reward1', 'canDouble'], () => [
  ['coin|1000', 1],
  ['equipment|1|aRmoR_jIngLiNgWangzHikaI_1', null],
  ['stone_tech|10', 1],
  ['gem|100', 1],
  ['stone_tech|20', 1],
  ['gem|200', 1],
  ['signWeapon|1', 1],
]);
