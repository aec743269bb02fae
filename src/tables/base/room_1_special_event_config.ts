// Minigames that can appear in the room. None does yet, because the condition "fanRong" never holds.
import { keyed } from '../table';

export interface RoomSpecialEventRow {
  id: string;
  prefab: string;
  position: string;
  scale: number;
  isFilp: number;
  componentName: string;
  /** Seconds between checks, cooldown after a success in seconds, chance in percent. */
  checkTime: number;
  interval: number;
  probability: number;
  maxTimes: number;
  condition: string;
  reward: string;
  eventName?: string;
}

export const room_1_special_event_config = keyed<RoomSpecialEventRow>(['id', 'prefab', 'position', 'scale', 'isFilp', 'componentName', 'checkTime', 'interval', 'probability', 'maxTimes', 'condition', 'reward'], () => [
  ['event_1', 'prefabs/units/eventPrefab/room_1_jumpBow', '245.597|-143.162', 1, 0, 'JumpBow', 5, 20, 100, 0, 'fanRong:0:99', 'coin;1000'],
  ['event_2', 'prefabs/units/eventPrefab/room_1_beatClothes', '-216.201|436.702', 1, 0, 'BeatClothes', 5, 10, 100, 0, 'fanRong:0:99', 'coin;1000'],
]);
