// Treasure chests and their pools. Players can only open the last four. The others are unused, and some of their pools
// no longer exist.
import { keyed } from '../table';

export interface TreasureBoxRow {
  id: string;
  rewardCount: number;
  [pool: `itemPool${number}`]: string;
}

export const TreasureBoxConfig = keyed<TreasureBoxRow>(['id', 'rewardCount', 'itemPool1', 'itemPool2', 'itemPool3'], () => [
  ['dailyBoxDefault', 3, 'exchangeCoinLittle', 'gemLittle', 'dailyTreasureOther'],
  ['gemBoxDefault', 1, 'gem50'],
  ['blueBoxDefault', 1, 'blueBoxDefault'],
  ['purpleBoxDefault', 1, 'purpleBoxDefault'],
  ['purpleBoxPurple', 1, 'equipmentPurple'],
  ['blueBoxGreen', 1, 'equipmentGreen'],
  ['purpleBoxBlue', 1, 'equipmentBlue'],
  ['playerDefaultWhiteWeapon', 1, 'defaultWhiteWeapon'],
  ['materialBoxDefault', 1, 'materialBoxDefault'],
  ['materialBoxSuper', 1, 'materialBoxSuper'],
  ['legendBoxDefault', 1, 'legendBoxDefault'],
  ['legendBoxSuper', 1, 'legendBoxSuper'],
]);
