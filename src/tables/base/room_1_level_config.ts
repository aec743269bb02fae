// Prosperity levels of the room. They have no effect, because nothing counts prosperity yet.

export interface RoomLevelRow {
  level: number;
  needFanRon: number;
  maxHeroLevel: number;
  reward1: string;
}

export const room_1_level_config: RoomLevelRow[] = Array.from({ length: 10 }, (_, i) => ({
  level: i + 1,
  needFanRon: 100 * (i + 1),
  maxHeroLevel: 10 * (i + 1),
  reward1: 'gem;10',
}));
