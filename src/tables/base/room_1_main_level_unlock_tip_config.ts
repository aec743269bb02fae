// Messages of the tree of life when it reaches a level, with the types of buildings that it announces.
import { list } from '../table';

export interface RoomUnlockTipRow {
  level: number;
  param?: string;
  unlockDesc: string;
}

export const room_1_main_level_unlock_tip_config = list<RoomUnlockTipRow>(['level', 'param', 'unlockDesc'], () => [
  [1, 'kindWoodBuilding1|technologyBuilding1', '生命之树重新获得了生机'],
  [2, 'heroBuilding1|birdBuilding1|oreBuilding1', '生命之树变得更加茁壮了'],
  [3, 'keyBuilding1', '生命之树变得更加茁壮了'],
  [4, 'livingBuilding1', '生命之树变得更加茁壮了'],
  [5, null, '生命之树变得更加茁壮了'],
  [6, 'fishBuilding1', '生命之树变得更加茁壮了'],
  [7, null, '生命之树变得更加茁壮了'],
  [8, null, '生命之树变得更加茁壮了'],
  [9, null, '生命之树变得更加茁壮了'],
  [10, null, '生命之树变得更加茁壮了'],
  [11, null, '生命之树变得更加茁壮了'],
]);
